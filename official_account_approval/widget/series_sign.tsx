import { Image } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { img } from '~/core/src/ui/pictures/images';

const kinds = {
  video: ['official_account_approval/content/video.png', '视频'],
  svideo: ['official_account_approval/content/svideo.png', '小视频'],
  live: ['official_account_approval/content/live.png', '直播'],
} as const;
const article = ['official_account_approval/content/doc.png', '图文'] as const;

/** The sign of a content, before its title. */
export function SeriesSign({ series }: { series: string }) {
  const s = useStyles();
  const [image, label] = kinds[series as keyof typeof kinds] ?? article;
  return <Image source={img(image)} aria-label={label} style={s.sign} />;
}

const useStyles = makeStyles(({ px }) => ({ sign: { width: px(17), height: px(17) } }));
