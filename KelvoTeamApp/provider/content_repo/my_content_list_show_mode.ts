import { create } from 'zustand';

type MyContentListShowMode = { modeStatus: boolean; changeModeStatus: () => void };

/** Whether the own repository and the release libraries show their lists as cards. */
export const useMyContentListShowMode = create<MyContentListShowMode>((set) => ({
  modeStatus: false,
  changeModeStatus: () => set(({ modeStatus }) => ({ modeStatus: !modeStatus })),
}));
