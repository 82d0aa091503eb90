import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { type SearchProps, SearchTF } from '~/core/src/ui/forms/search_tf';
import { APP_BAR } from '~/core/src/ui/pages/app_bar';
import { ChevronLeftFaIcon } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';

type Props = SearchProps & {
  /** Called instead of closing the page. */
  onTap?: () => unknown;
};

/** The top of a search page: the back button and the search field. */
export function SearchAppBar({ onTap, ...field }: Props) {
  const s = useStyles();
  const { top } = useSafeAreaInsets();
  const close = useClose();
  return (
    <View style={[s.bar, { marginTop: top }]}>
      <Tap label={S.back} style={s.back} onPress={onTap ?? (() => close())}>
        <ChevronLeftFaIcon />
      </Tap>
      <SearchTF isBare maxLength={100} {...field} />
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  bar: { height: APP_BAR, flexDirection: 'row', alignItems: 'center' },
  back: { width: px(47), height: 44, justifyContent: 'center', paddingLeft: px(16) },
}));
