import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { ZuExpansionTile } from '~/KelvoTeamApp/ui/components/lists/personal_expansion_tile';
import { PhotoThumbnails } from '~/KelvoTeamApp/ui/components/pictures/photo_thumbnails';
import type { Findings } from './check_result';

/** What the automatic check has found, in groups that open with a tap. */
export function CheckFindings({ findings: { words, images, videos, audios } }: { findings: Findings }) {
  const s = useStyles();
  return (
    <View style={s.groups}>
      <Group name={S.sensitiveWord} count={`${words.length}${S.ge}`}>
        <View style={s.words}>
          {words.map((word) => (
            <Text key={word} style={s.word}>
              {word}
            </Text>
          ))}
        </View>
      </Group>
      {/* The platform does not check for wrong characters yet. */}
      <Group name={S.wronglyCharacters} count={`0${S.ge}`} />
      <Group name={S.sensitiveImg} count={`${images.length}${S.zhang}`}>
        <PhotoThumbnails images={images} />
      </Group>
      <Group name={S.sensitivVideo} count={`${videos.length}${S.ge}`}>
        <Media addresses={videos} icon="approval/approval_video.png" />
      </Group>
      <Group name={S.sensitiveVoice} count={`${audios.length}${S.ge}`} isLast>
        <Media addresses={audios} icon="approval/approval_voice.png" />
      </Group>
    </View>
  );
}

type GroupProps = { name: string; count: string; children?: ReactNode; isLast?: boolean };

function Group({ name, count, children, isLast = false }: GroupProps) {
  const s = useStyles();
  return (
    <ZuExpansionTile leftText={name} rightText={count} dividerDisplayTime={isLast ? 'never' : 'always'}>
      {children ? <View style={s.inside}>{children}</View> : null}
    </ZuExpansionTile>
  );
}

/** Films or sounds; both open in the same player. */
function Media({ addresses, icon }: { addresses: string[]; icon: ImageName }) {
  const s = useStyles();
  return addresses.map((url, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: an address may occur twice.
    <Tap key={index} style={s.media} onPress={() => Application.push('/doc-video-preview', { params: { url } })}>
      <Image source={img(icon)} style={s.mediaIcon} resizeMode="contain" />
      <Text style={s.detail}>{S.detail}</Text>
    </Tap>
  ));
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  groups: { borderRadius: px(6), backgroundColor: colors.inset },
  inside: { paddingHorizontal: px(10), paddingBottom: px(12) },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: px(10) },
  word: {
    ...text.bodyText3,
    minWidth: px(50),
    paddingHorizontal: px(10),
    paddingVertical: px(3),
    borderRadius: px(12),
    overflow: 'hidden',
    backgroundColor: colors.tones.ended.backgroundColor,
    color: colors.itemSubTitleColor,
    textAlign: 'center',
  },
  media: { minHeight: px(40), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  mediaIcon: { width: px(19), height: px(19) },
  detail: { ...text.bodyText3, color: colors.secondaryVariant },
}));
