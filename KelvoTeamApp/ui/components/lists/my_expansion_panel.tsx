import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Fold, FoldMark } from './fold';

type Props = { header: ReactNode; isExpanded: boolean; onToggle: () => unknown; children: ReactNode };

/** A row whose header opens and closes the content below it. The list keeps the state, because rows are recycled. */
export function MyExpansionPanel({ header, isExpanded, onToggle, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.panel}>
      <Tap aria-expanded={isExpanded} style={s.header} onPress={onToggle}>
        <View style={s.title}>{header}</View>
        <FoldMark isOpen={isExpanded} />
      </Tap>
      <Fold isOpen={isExpanded}>{children}</Fold>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  panel: { borderBottomWidth: 0.5, borderColor: colors.divider },
  header: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingRight: px(18) },
  title: { flex: 1 },
}));
