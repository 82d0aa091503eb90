import { Image } from 'react-native';
import { knownSeries } from '~/core/src/models/content/series';
import { makeStyles } from '~/core/src/theme/make_styles';
import { img } from '~/core/src/ui/pictures/images';

/** The icon before the title of a content: for a film, a live programme or, in all other cases, an article. */
export function SeriesSign({ series }: { series: string }) {
  const s = useStyles();
  const known = (['video', 'svideo', 'live'] as const).find((one) => one === series);
  const image = img(`official_account_approval/content/${known ?? 'doc'}.png`);
  return <Image source={image} aria-label={knownSeries[known ?? 'imagetext'].label} style={s.sign} />;
}

const useStyles = makeStyles(({ px }) => ({ sign: { width: px(17), height: px(17) } }));
