import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import type { Tone } from '~/core/src/theme/colors';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import { Text } from '~/core/src/ui/text';

type Props = {
  /** The avatar of the approver. */
  head: ReactNode;
  badge?: ImageName;
  title: string | null | undefined;
  /** The time of the latest change. */
  time: string | undefined;
  /** A text for the state of the step. Null leaves out the line. */
  state: ReactNode;
  tone: Tone | undefined;
  /** If the step is passed, the line to the next one is blue. */
  isPassed: boolean;
  isLast: boolean;
  children?: ReactNode;
};

/** A step of the timeline, with the line to the next one. */
export function ProcessStep({ head, badge, title, time, state, tone, isPassed, isLast, children }: Props) {
  const s = useStyles();
  const { colors } = useLook();
  return (
    <View style={s.step}>
      <View style={s.rail}>
        <View>
          {head}
          {badge ? <Image source={img(badge)} style={s.badge} /> : null}
        </View>
        {isLast ? null : <View style={[s.thread, isPassed && s.passed]} />}
      </View>
      <View style={[s.content, !isLast && s.gap]}>
        <View style={s.facts}>
          <View style={s.line}>
            <Text style={s.title} numberOfLines={1}>
              {title}
            </Text>
            {time ? <Text style={s.time}>{time}</Text> : null}
          </View>
          {state === null ? null : <Text style={[s.state, tone && { color: colors.tones[tone].color }]}>{state}</Text>}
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
  thread: { flex: 1, width: px(1.5), marginVertical: px(4), backgroundColor: colors.thread },
  passed: { backgroundColor: colors.secondaryVariant },
  content: { flex: 1, gap: px(10) },
  gap: { paddingBottom: px(24) },
  facts: { minHeight: px(42), justifyContent: 'center', gap: px(3) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  title: { ...text.bodyText1, flex: 1, fontWeight: '500' },
  time: { ...text.caption4, color: colors.itemSubTitleColor },
  state: text.bodyText3,
}));
