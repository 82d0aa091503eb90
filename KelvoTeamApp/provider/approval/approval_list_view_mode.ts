import { userStore } from '~/core/src/util/stores';

/** The lists of the approval home, by the index of their tab. The address of an approval uses the same numbers. */
export const ApprovalList = { waiting: 0, copied: 1, processed: 2, launched: 3 } as const;

type ApprovalListViewMode = {
  /** How the approval home shows approvals. */
  viewMode: 'list' | 'day' | 'month';
  /** The `ApprovalList` in view. */
  listTypeIndex: number;
  changeViewMode: (viewMode: ApprovalListViewMode['viewMode']) => void;
  changeApprovalListType: (listTypeIndex: number) => void;
};

export const useApprovalListViewMode = userStore<ApprovalListViewMode>((set) => ({
  viewMode: 'list',
  listTypeIndex: ApprovalList.waiting,
  changeViewMode: (viewMode) => set({ viewMode }),
  changeApprovalListType: (listTypeIndex) => set({ listTypeIndex }),
}));
