import { create } from 'zustand';

type MyContentListShowMode = { modeStatus: boolean; changeModeStatus: () => void };

/** `modeStatus` is true if the user's repository and the release libraries show their lists as cards, not as rows. */
export const useMyContentListShowMode = create<MyContentListShowMode>((set) => ({
  modeStatus: false,
  changeModeStatus: () => set(({ modeStatus }) => ({ modeStatus: !modeStatus })),
}));
