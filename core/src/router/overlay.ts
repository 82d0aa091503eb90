import { create } from 'zustand';
import { noteChange } from '~/core/src/util/own_taps';
import { pageInView, routes } from './stack';

type Message = { text: string; milliseconds: number; icon?: 'circleCheck' | 'info' };
/** That something is under way on a page. `height` tells how many pages and dialogs were open when it began. */
type Sign = { page: unknown; height: number; userInteractions: boolean; delay: number };
type Overlay = { signs: Sign[]; toast: Message | undefined; snackBar: Message | undefined };
export const useOverlay = create<Overlay>(() => ({ signs: [], toast: undefined, snackBar: undefined }));

/** One message shows at a time, the newest; without one, the older goes. */
export const say = (message?: Partial<Pick<Overlay, 'toast' | 'snackBar'>>): void =>
  useOverlay.setState({ toast: undefined, snackBar: undefined, ...message });

/** A short message in the middle of the screen. */
export const KvyToast = {
  buildToast: (text: string): void => say({ toast: { text, milliseconds: 2000 } }),
};

/** How something ended, with a sign for it, in the middle of the screen. */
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

/** The sign that something is under way on the page in view. It shows on no other page. */
export const EasyLoadingInit = {
  /** Shows it and gives what takes it away. The page takes no tap but on the way back, unless `userInteractions` says so. */
  configLoading: ({ userInteractions = false } = {}): (() => void) => showSign({ userInteractions, delay: 0 }),
  /** Shows it until the work has ended. */
  during: <T>(work: Promise<T>): Promise<T> => work.finally(EasyLoadingInit.configLoading()),
};

/** Between the tap and its page no other tap counts; the sign shows only when that takes long. */
export const blockTapsUntil = (page: Promise<unknown>): Promise<unknown> =>
  page.finally(showSign({ userInteractions: false, delay: 300 }));
