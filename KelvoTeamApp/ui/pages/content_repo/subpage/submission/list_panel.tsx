import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Fold, FoldMark } from '~/core/src/ui/fold';
import type { ImageName } from '~/core/src/ui/images';
import { Tap } from '~/core/src/ui/tap';
import { EnterPriseTile } from '../../components/enterprise_tile';

type Props = {
  image: ImageName;
  name: string | null;
  note?: string;
  isOpen: boolean;
  onToggle: () => unknown;
  children: ReactNode;
};

/** A publish list that shows its areas when it is tapped. */
export function ListPanel({ isOpen, onToggle, children, ...tile }: Props) {
  const s = useStyles();
  return (
    <View style={s.panel}>
      <Tap aria-expanded={isOpen} style={s.header} onPress={onToggle}>
        <View style={s.tile}>
          <EnterPriseTile {...tile} />
        </View>
        <FoldMark isOpen={isOpen} />
      </Tap>
      <Fold isOpen={isOpen}>{children}</Fold>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  panel: { borderBottomWidth: 0.5, borderColor: colors.divider },
  header: { flexDirection: 'row', alignItems: 'center', paddingRight: px(18) },
  tile: { flex: 1 },
}));
