import { create } from 'zustand';

export type ViewMode = 'list' | 'day' | 'month';

type ApprovalListViewMode = {
  /** How the approval home shows approvals. */
  viewMode: ViewMode;
  /** The list in view: 0 waiting, 1 copied, 2 processed, 3 launched. */
  listTypeIndex: number;
  changeViewMode: (viewMode: ViewMode) => void;
  changeApprovalListType: (listTypeIndex: number) => void;
};

export const useApprovalListViewMode = create<ApprovalListViewMode>((set) => ({
  viewMode: 'list',
  listTypeIndex: 0,
  changeViewMode: (viewMode) => set({ viewMode }),
  changeApprovalListType: (listTypeIndex) => set({ listTypeIndex }),
}));
