import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Section } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { RadioOptions } from '~/KelvoTeamApp/ui/components/forms/radio_options';
import { SwitchRow } from '~/KelvoTeamApp/ui/components/forms/switch_row';
import { type CoverStyle, noPictures, pictureOf, styleOf } from '../cover';
import { useChange, useRow, useSetting } from '../settings_form';
import { PictureSlot } from './picture_slot';

/** The style and the pictures of the piece in lists. The choice of another style removes the pictures. */
export function Covers({ styles }: { styles: CoverStyle[] }) {
  const s = useStyles();
  const coverModel = useSetting('coverModel');
  const coverImages = useSetting('coverImages');
  const change = useChange();
  const choose = (model: number) => {
    if (model !== coverModel) change({ coverModel: model, coverImages: noPictures() });
  };
  const { slots = 0, shape } = styleOf(coverModel) ?? {};
  return (
    <Section ref={useRow('coverImages')} title={S.cover}>
      <RadioOptions
        label={S.cover}
        options={styles.map(({ name, value }) => ({ value, label: S[name] }))}
        value={coverModel}
        onChange={choose}
      />
      {slots > 0 ? (
        <View style={s.slots}>
          {coverImages.slice(0, slots).map(({ url }, at) => (
            <PictureSlot
              // biome-ignore lint/suspicious/noArrayIndexKey: the slots never move.
              key={at}
              label={slots > 1 ? `${S.cover}${at + 1}` : S.cover}
              url={url}
              shape={shape}
              onPick={(picture) =>
                change({ coverImages: coverImages.map((one, place) => (place === at ? pictureOf(picture) : one)) })
              }
            />
          ))}
        </View>
      ) : null}
    </Section>
  );
}

/** Whether the piece is shown in the carousel, too, and its picture there. */
export function Carousel() {
  const s = useStyles();
  const carouselEnabled = useSetting('carouselEnabled');
  const carouselImage = useSetting('carouselImage');
  const change = useChange();
  return (
    <View ref={useRow('carouselImage')}>
      <SwitchRow title={S.carousel} value={carouselEnabled} onChange={(isOn) => change({ carouselEnabled: isOn })} />
      {carouselEnabled ? (
        <View style={s.carousel}>
          <PictureSlot
            label={S.carousel}
            url={carouselImage}
            onPick={({ url }) => change({ carouselImage: url ?? '' })}
          />
        </View>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({
  slots: { flexDirection: 'row', gap: px(8) },
  carousel: { paddingLeft: px(16), paddingBottom: px(12) },
}));
