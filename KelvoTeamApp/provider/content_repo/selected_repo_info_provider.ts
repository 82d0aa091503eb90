import { create } from 'zustand';
import type { Id } from '~/core/src/models/model';
import { onSignOut } from '~/core/src/services/ui/user_service';

type SelectedRepoInfo = { selectedRepoId: Id | null; setSelectedRepoId: (id: Id) => void };

/** The release library that is open in the content repository. */
export const useSelectedRepoInfoProvider = create<SelectedRepoInfo>((set) => ({
  selectedRepoId: null,
  setSelectedRepoId: (selectedRepoId) => set({ selectedRepoId }),
}));

onSignOut(() => useSelectedRepoInfoProvider.setState({ selectedRepoId: null }));
