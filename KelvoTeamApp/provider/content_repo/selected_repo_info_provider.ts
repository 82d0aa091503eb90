import type { Id } from '~/core/src/models/model';
import { userStore } from '~/core/src/util/stores';

type SelectedRepoInfo = { selectedRepoId: Id | null; setSelectedRepoId: (id: Id) => void };

/** The release library that is open in the content repository. */
export const useSelectedRepoInfoProvider = userStore<SelectedRepoInfo>((set) => ({
  selectedRepoId: null,
  setSelectedRepoId: (selectedRepoId) => set({ selectedRepoId }),
}));
