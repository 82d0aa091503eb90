import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

type Props = {
  /** For the first row of a group: the hour at which the group ends. */
  hour: string | undefined;
  /** For the first row of a day. */
  day: string | undefined;
  month: number;
  children: ReactNode;
};

/** A row beside the dotted line of a timeline. */
export function TimelineRow({ hour, day, month, children }: Props) {
  const s = useStyles();
  const { colors } = useLook();
  return (
    <>
      {day === undefined ? null : (
        <View style={s.dayRow}>
          <Text style={s.day}>{day}</Text>
          <Text style={s.month}>{`${String(month).padStart(2, '0')}${S.month}`}</Text>
        </View>
      )}
      <View style={s.row}>
        <View style={s.time}>
          <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
            <Line
              x1="50%"
              x2="50%"
              y1="0"
              y2="100%"
              stroke={colors.faint}
              strokeDasharray="1 4"
              strokeLinecap="round"
            />
          </Svg>
          {hour === undefined ? null : (
            <View style={s.marker}>
              <Text style={s.hour}>{hour}</Text>
              <Text style={s.unit}>hour</Text>
              <View style={s.ring} />
            </View>
          )}
        </View>
        <View style={s.content}>{children}</View>
      </View>
    </>
  );
}

const useStyles = makeStyles(({ px, scale, colors, text }) => ({
  dayRow: { flexDirection: 'row', alignItems: 'baseline', gap: px(6), padding: px(16), paddingBottom: px(10) },
  day: { fontSize: px(28), fontWeight: '700' },
  month: text.bodyText2,
  row: { flexDirection: 'row', paddingRight: px(12) },
  time: { width: px(20) + scale(px(30)), alignItems: 'center' },
  // The background hides the line.
  marker: { alignItems: 'center', paddingBottom: px(4), backgroundColor: colors.page },
  hour: { ...text.headline2, fontWeight: '700' },
  unit: { ...text.button4, color: colors.itemSubTitleColor },
  ring: {
    width: px(8),
    height: px(8),
    marginTop: px(3),
    borderWidth: 2,
    borderRadius: px(4),
    borderColor: colors.secondaryVariant,
  },
  content: { flex: 1, paddingBottom: px(12) },
}));
