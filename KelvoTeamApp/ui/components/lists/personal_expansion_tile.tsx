import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Fold, FoldMark } from './fold';

type Props = {
  /** Shown instead of the two texts. */
  title?: ReactNode;
  leftText?: string;
  rightText?: string;
  children: ReactNode;
  /** Whether there is a line below the tile. */
  dividerDisplayTime: 'always' | 'never';
};

/** A header that opens and closes the content below it. */
export function ZuExpansionTile({ title, leftText, rightText, children, dividerDisplayTime }: Props) {
  const s = useStyles();
  const [isExpanded, setExpanded] = useState(false);
  return (
    <View style={[s.tile, dividerDisplayTime === 'always' && s.line]}>
      <Tap
        aria-expanded={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
        style={title === undefined ? s.compact : s.header}
      >
        <View style={s.title}>
          {title ?? (
            <Text numberOfLines={1} style={s.left}>
              {leftText}
            </Text>
          )}
        </View>
        {title === undefined && (
          <Text numberOfLines={1} style={s.right}>
            {rightText}
          </Text>
        )}
        <FoldMark isOpen={isExpanded} />
      </Tap>
      <Fold isOpen={isExpanded}>{children}</Fold>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  tile: { borderBottomWidth: 1, borderColor: 'transparent' },
  line: { borderColor: colors.divider },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 8 },
  compact: {
    minHeight: px(40),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(14),
    paddingLeft: px(10),
    paddingRight: px(15),
  },
  title: { flex: 1 },
  left: text.bodyText3,
  right: { ...text.bodyText3, color: colors.itemSubTitleColor, fontWeight: '700' },
}));
