import { create } from 'zustand';

type MyContentListShowMode = { modeStatus: boolean; changeModeStatus: () => void };

/** Whether content lists show as cards; one choice for the own repository and the release libraries. */
export const useMyContentListShowMode = create<MyContentListShowMode>((set) => ({
  modeStatus: false,
  changeModeStatus: () => set(({ modeStatus }) => ({ modeStatus: !modeStatus })),
}));
