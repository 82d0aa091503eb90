import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Fold, FoldMark } from './fold';
import { Tap } from './tap';

type ExpansionPanel = { key: string | number; header: ReactNode; body: ReactNode; isExpanded: boolean };
type Props = {
  panels: ExpansionPanel[];
  /** Told which panel was tapped, and whether it was open. */
  expansionCallback: (index: number, isExpanded: boolean) => void;
};

/** Panels below one another, each under a header that opens and closes it. An open one stands apart from the next. */
export function MyExpansionPanelList({ panels, expansionCallback }: Props) {
  const s = useStyles();
  return panels.map(({ key, header, body, isExpanded }, index) => (
    <View key={key} style={index === panels.length - 1 ? null : isExpanded ? s.apart : s.line}>
      <Tap aria-expanded={isExpanded} style={s.header} onPress={() => expansionCallback(index, isExpanded)}>
        <View style={s.title}>{header}</View>
        <FoldMark isOpen={isExpanded} />
      </Tap>
      <Fold isOpen={isExpanded}>{body}</Fold>
    </View>
  ));
}

const useStyles = makeStyles(({ colors }) => ({
  line: { borderBottomWidth: 0.5, borderColor: colors.divider },
  apart: { marginBottom: 16 },
  header: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingRight: 24 },
  title: { flex: 1 },
}));
