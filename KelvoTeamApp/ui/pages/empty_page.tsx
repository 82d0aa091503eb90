import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { EmptyWidget } from '~/core/src/ui/empty_widget';
import { ReturnAppBar } from '~/KelvoTeamApp/ui/components/return_app_bar';

/** A page with nothing on it but the way back. */
export default function EmptyPage() {
  const s = useStyles();
  return (
    <View style={s.page}>
      <ReturnAppBar />
      <EmptyWidget />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.page } }));
