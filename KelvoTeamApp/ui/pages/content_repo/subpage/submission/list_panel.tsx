import type { ReactNode } from 'react';
import type { ImageName } from '~/core/src/ui/pictures/images';
import { MyExpansionPanel } from '~/KelvoTeamApp/ui/components/lists/my_expansion_panel';
import { EnterPriseTile } from '../../components/enterprise_tile';

type Props = {
  image: ImageName;
  name: string | null;
  note?: string;
  isOpen: boolean;
  onToggle: () => unknown;
  children: ReactNode;
};

/** A publish list that a tap unfolds to show its areas. */
export const ListPanel = ({ isOpen, onToggle, children, ...tile }: Props) => (
  <MyExpansionPanel header={<EnterPriseTile {...tile} />} isExpanded={isOpen} onToggle={onToggle}>
    {children}
  </MyExpansionPanel>
);
