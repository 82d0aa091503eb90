import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ChevronLeftFaIcon } from '~/core/src/ui/icon';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';

/** A page with nothing on it but the way back. */
export default function EmptyPage() {
  const s = useStyles();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[s.page, { paddingTop: top }]}>
      <Pressable role="button" aria-label="返回" style={s.back} onPress={() => Application.pop()}>
        <ChevronLeftFaIcon />
      </Pressable>
      <View style={s.body}>
        <Text style={s.text}>暂无内容</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  back: { width: px(52), height: 44, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { color: colors.itemContentColor },
}));
