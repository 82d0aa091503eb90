import { type ReactNode, useEffect } from 'react';
import { Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { firstCharacters } from '~/core/src/util/characters';
import { useInView } from './in_view';

/** The height of the app bar, without the phone's status bar. */
export const APP_BAR = 56;

type Props = {
  leading?: ReactNode;
  /** Centred, whatever is beside it. */
  title?: ReactNode;
  actions?: ReactNode;
  backgroundColor?: string;
  isShowLine?: boolean;
  /** Replaces `leading`, `title` and `actions`. */
  children?: ReactNode;
};

/** The bar at the top of a page, below the phone's status bar. */
export function AppBar({ leading, title, actions, backgroundColor, isShowLine = false, children }: Props) {
  const s = useStyles();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[s.bar, { paddingTop: top }, isShowLine && s.line, backgroundColor ? { backgroundColor } : null]}>
      <View style={s.row}>
        {children ?? (
          <>
            <View style={s.side}>{leading}</View>
            {title}
            <View style={[s.side, s.end]}>{actions}</View>
          </>
        )}
      </View>
    </View>
  );
}

/** The title of a page, shortened to six characters. */
export function AppBarTitle({ title }: { title: string | null | undefined }) {
  const s = useStyles();
  const isInView = useInView();
  useEffect(() => {
    if (Platform.OS === 'web' && isInView && title) document.title = title;
  }, [isInView, title]);
  if (!title) return null;
  const shown = firstCharacters(title, 6);
  return (
    <Text role="heading" aria-label={title} numberOfLines={1} style={s.title}>
      {shown === title ? title : `${shown}...`}
    </Text>
  );
}

const useStyles = makeStyles(
  ({ colors, text }) => ({
    bar: { backgroundColor: colors.bar },
    line: { borderBottomWidth: 0.5, borderColor: colors.itemBorderLineColor },
    row: { height: APP_BAR, flexDirection: 'row', alignItems: 'center' },
    side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
    end: { justifyContent: 'flex-end' },
    title: { ...text.headline2, fontWeight: '600', color: colors.itemTitleColor },
  }),
  IN_BARS,
);
