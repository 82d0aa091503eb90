import { phoneStore } from '~/core/src/util/stores';

type MyContentListShowMode = { modeStatus: boolean; changeModeStatus: () => void };

/** `modeStatus` is true if the user's repository and the release libraries show their lists as cards, not as rows. */
export const useMyContentListShowMode = phoneStore<MyContentListShowMode>((set) => ({
  modeStatus: false,
  changeModeStatus: () => set(({ modeStatus }) => ({ modeStatus: !modeStatus })),
}));
