import { Image, Platform, View } from 'react-native';
import { S } from '~/core/src/generated/l10n';
import type { Datum } from '~/core/src/models/approval/datum';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { img } from '~/core/src/ui/images';
import { Text } from '~/core/src/ui/text';

/** What stands before a title, and when. */
const marks = {
  robot: ({ hasRobot }: Datum) => hasRobot,
  transferred: ({ isTransfer }: Datum) => isTransfer === 1,
  urgent: ({ isurgent }: Datum) => isurgent === 1,
  unread: ({ state }: Datum) => state === 0,
};
type Mark = keyof typeof marks;

/** What an approval is about, behind those of the marks that apply to it. */
export function ApprovalTitle({ datum, possible = [] }: { datum: Datum; possible?: Mark[] }) {
  const s = useStyles();
  const lines = useLook(({ scale }) => 1 + Math.ceil(scale(1)));
  return (
    <Text style={s.title} numberOfLines={lines}>
      {possible
        .filter((mark) => marks[mark](datum))
        .map((mark) => (
          <TitleMark key={mark} mark={mark} />
        ))}
      {datum.name}
    </Text>
  );
}

function TitleMark({ mark }: { mark: Mark }) {
  const s = useStyles();
  if (mark === 'robot')
    return <Image source={img('approval/robot.png')} style={[s.mark, s.robot]} aria-label="机器人审核" />;
  if (mark === 'unread')
    return (
      <View style={s.mark} aria-label="未读">
        <View style={s.dot} />
      </View>
    );
  return (
    <View style={[s.mark, s.word, s[mark]]}>
      <Text style={[s.wordText, s[`${mark}Text`]]}>{mark === 'urgent' ? S.urgent : S.zhuan}</Text>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, readingText, scale, isDarkMode }) => {
  const line = scale(px(22));
  const height = scale(px(16));
  // In the middle of the line; phones put it there by themselves.
  const middle = Platform.OS === 'web' && ({ verticalAlign: 'top', marginTop: (line - height) / 2 } as object);
  return {
    title: { ...readingText.bodyText1, lineHeight: line, fontWeight: '700' },
    mark: { height, marginRight: px(5), justifyContent: 'center', ...middle },
    robot: { width: height },
    dot: { width: px(7), height: px(7), borderRadius: px(4), backgroundColor: '#E14040' },
    word: { paddingHorizontal: px(3), borderWidth: 0.5, borderRadius: px(2) },
    wordText: { ...readingText.caption5, lineHeight: height - 1 },
    transferred: isDarkMode
      ? { borderColor: '#8AB0FF66', backgroundColor: '#1D3560' }
      : { borderColor: '#3375FE66', backgroundColor: '#E8F0FF' },
    transferredText: { color: isDarkMode ? '#8AB0FF' : colors.secondaryVariant },
    urgent: isDarkMode
      ? { borderColor: '#FF9C9966', backgroundColor: '#4A1F1E' }
      : { borderColor: '#DD4D4B66', backgroundColor: '#FDECEC' },
    urgentText: { color: isDarkMode ? '#FF9C99' : colors.error },
  };
});
