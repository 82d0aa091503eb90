import { noteChange } from '~/core/src/util/own_taps';
import { phoneStore } from '~/core/src/util/stores';
import { pageInView, routes } from './stack';

type Message = { text: string; milliseconds: number; icon?: 'circleCheck' | 'info' };
/** The loading sign of a page. `height`: how many pages and dialogs were open when it appeared. */
type Sign = { page: unknown; height: number; userInteractions: boolean; delay: number };
type Overlay = { signs: Sign[]; toast: Message | undefined; snackBar: Message | undefined };
export const useOverlay = phoneStore<Overlay>(() => ({ signs: [], toast: undefined, snackBar: undefined }));

/** Shows a message in place of the current one; without an argument it only removes that. */
export const say = (message?: Partial<Pick<Overlay, 'toast' | 'snackBar'>>): void =>
  useOverlay.setState({ toast: undefined, snackBar: undefined, ...message });

/** Removes a message whose time is over, unless another one has just taken its place. */
export function endMessage(message: Message): void {
  const { toast, snackBar } = useOverlay.getState();
  if (message === (toast ?? snackBar)) say();
}

/** A short message in the middle of the screen. "Kvy" has no meaning: all clients of the platform use this name. */
export const KvyToast = {
  buildToast: (text: string): void => say({ toast: { text, milliseconds: 2000 } }),
};

/** A result with an icon, in the middle of the screen. */
export const Toast = {
  showSuccess: (text: string): void => say({ toast: { text, milliseconds: 3000, icon: 'circleCheck' } }),
  showError: (text: string): void => say({ toast: { text, milliseconds: 3000, icon: 'info' } }),
};

/** A short message at the bottom of the screen. */
export const customTextSnackBar = (text: string | number, milliseconds = 1000): void =>
  say({ snackBar: { text: String(text), milliseconds } });

function showSign(look: Omit<Sign, 'page' | 'height'>): () => void {
  const sign = { ...look, page: pageInView()?.params, height: routes().length };
  useOverlay.setState(({ signs }) => ({ signs: [...signs, sign] }));
  return () => {
    useOverlay.setState(({ signs }) => ({ signs: signs.filter((other) => other !== sign) }));
    noteChange();
  };
}

/** The loading sign of the current page. It is hidden while another page is in view. */
export const EasyLoadingInit = {
  /** Shows it until the returned function is called. Until then only 返回 works, unless `userInteractions` is set. */
  configLoading: ({ userInteractions = false } = {}): (() => void) => showSign({ userInteractions, delay: 0 }),
  /** Shows it until the promise has settled. */
  during: <T>(work: Promise<T>): Promise<T> => work.finally(EasyLoadingInit.configLoading()),
};

/** Ignores taps until the module of the next page is loaded. The loading sign appears only if that takes long. */
export const blockTapsUntil = (page: Promise<unknown>): Promise<unknown> =>
  page.finally(showSign({ userInteractions: false, delay: 300 }));
