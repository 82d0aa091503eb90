import { type ReactNode, useState } from 'react';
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
  /** Says whether the panel may open; by itself it may. */
  mayOpen?: () => Promise<boolean>;
  children: ReactNode;
};

/** A publish list that shows its areas when it is tapped. */
export function ListPanel({ mayOpen, children, ...tile }: Props) {
  const s = useStyles();
  const [isOpen, setOpen] = useState(false);
  const toggle = async () => {
    if (isOpen || !mayOpen || (await mayOpen())) setOpen(!isOpen);
  };
  return (
    <View style={s.panel}>
      <Tap aria-expanded={isOpen} style={s.header} onPress={toggle}>
        <View style={s.tile} pointerEvents="none">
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
