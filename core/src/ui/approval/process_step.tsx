import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import { Text } from '~/core/src/ui/text';

type Props = {
  /** The picture of who takes the step. */
  head: ReactNode;
  badge?: ImageName;
  title: string | null | undefined;
  /** When something last happened. */
  time: string | undefined;
  /** How the step stands, in one line. */
  state: ReactNode;
  children?: ReactNode;
  /** Whether the way to the next step has been taken; without a next step there is none. */
  way: 'taken' | 'ahead' | undefined;
};

/** One stop of the timeline: who, how it stands, when, and the way on. */
export function ProcessStep({ head, badge, title, time, state, children, way }: Props) {
  const s = useStyles();
  return (
    <View style={s.step}>
      <View style={s.rail}>
        <View>
          {head}
          {badge ? <Image source={img(badge)} style={s.badge} /> : null}
        </View>
        {way ? <View style={[s.way, way === 'taken' && s.taken]} /> : null}
      </View>
      <View style={[s.content, way && s.gap]}>
        <View style={s.facts}>
          <View style={s.line}>
            <Text style={s.title} numberOfLines={1}>
              {title}
            </Text>
            {time ? <Text style={s.time}>{time}</Text> : null}
          </View>
          {state}
        </View>
        {children}
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  step: { flexDirection: 'row', gap: px(12) },
  rail: { alignItems: 'center' },
  badge: { position: 'absolute', left: px(28), top: px(28), width: px(15), height: px(15) },
  way: { flex: 1, width: px(1.5), marginVertical: px(4), backgroundColor: colors.thread },
  taken: { backgroundColor: colors.secondaryVariant },
  content: { flex: 1, gap: px(10) },
  gap: { paddingBottom: px(24) },
  facts: { minHeight: px(42), justifyContent: 'center', gap: px(3) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  title: { ...text.bodyText1, flex: 1, fontWeight: '500' },
  time: { ...text.caption4, color: colors.itemSubTitleColor },
}));
