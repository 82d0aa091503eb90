import { Image, ScrollView } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { always, lightColors } from '~/core/src/theme/colors';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BottomSheet } from '~/core/src/ui/dialogs/bottom_sheet';
import { IconWidget } from '~/core/src/ui/pictures/icon';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';

const templates = [
  { name: S.sendH5, picture: 'global_create/doc-h5.png', path: '/doc-h5-new' },
  { name: S.sendLive, picture: 'global_create/doc-live.png', path: '/doc-live' },
  { name: '新闻模版', picture: 'global_create/doc-news.png', path: '/doc-news' },
  { name: '图集模版', picture: 'global_create/doc-gallery.png', path: '/doc-gallery' },
  { name: '视频模版', picture: 'global_create/doc-video.png', path: '/doc-video' },
  { name: '小视频模版', picture: 'global_create/doc-svideo.png', path: '/doc-svideo' },
] as const;

/** The round plus button. It opens a sheet with everything that can be created. */
export function GlobalCreateFloatButton() {
  const s = useStyles();
  return (
    <Tap label={S.create} style={s.button} onPress={() => Application.show(<CreateSheet />)}>
      <IconWidget icon="plus" size={24} color={always.onFilled} />
    </Tap>
  );
}

function CreateSheet() {
  const s = useStyles();
  const close = useClose();
  const startApproval = () => {
    close();
    void Application.push('/asset-selector-page', { params: { mediaType: 'doc', isSendApproval: 1 } });
  };
  return (
    <BottomSheet>
      <Text style={[s.title, s.first]}>{S.create}</Text>
      <Tap style={s.option} onPress={startApproval}>
        <Image source={img('global_create/create-approval.png')} style={s.optionPicture} />
        <Text style={s.optionName}>{S.sponsorApproval}</Text>
      </Tap>
      <Text style={s.title}>选择模版</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.templates}>
        {templates.map(({ name, picture, path }) => (
          <Tap key={path} style={s.template} onPress={() => Application.push(path, { transition: 'right' })}>
            <Image source={img(picture)} resizeMode="stretch" style={s.templatePicture} />
            <Text style={s.templateName}>{name}</Text>
          </Tap>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const useStyles = makeStyles(({ px, width, colors, text }) => ({
  button: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
    boxShadow: `0 3px 8px ${colors.shadow}`,
  },
  title: { ...text.bodyText2, paddingLeft: px(12), color: colors.onSurface, fontWeight: '500' },
  first: { paddingTop: px(16) },
  option: {
    minWidth: width / 4,
    minHeight: (width / 4) * (6 / 7),
    alignSelf: 'flex-start',
    paddingHorizontal: px(12),
    marginTop: px(12),
    marginBottom: px(22),
    alignItems: 'center',
  },
  optionPicture: { width: px(42), height: px(42) },
  optionName: { ...text.bodyText3, marginTop: 10, color: colors.onSurface },
  templates: { height: px(187), paddingLeft: 10, paddingTop: 12, paddingRight: 5, paddingBottom: 28 },
  // Also light in dark mode, like the pictures on it.
  template: {
    width: px(118),
    height: px(120),
    marginHorizontal: px(5),
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: lightColors.surface,
    boxShadow: `0 1px 3px ${colors.shadow}`,
  },
  templatePicture: { width: '100%', height: '100%' },
  templateName: {
    ...text.bodyText3,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: px(6),
    color: lightColors.itemSubTitleColor,
    textAlign: 'center',
  },
}));
