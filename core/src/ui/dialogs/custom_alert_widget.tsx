import { View } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Dialog } from './dialog';

/** A button of the alert: a tap closes it, and its opener gets the answer. */
type CustomAlertAction = { text: string; answer: unknown; look?: 'plain' | 'outlined' | 'filled' };
type Props = { title?: string; content?: string; actions: CustomAlertAction[] };

/** The app's own alert: what it is about, and one to a few answers. */
export function CustomAlertWidget({ title, content, actions }: Props) {
  const s = useStyles();
  const close = useClose();
  return (
    <Dialog>
      <View style={[s.box, !title && s.untitled]}>
        {title ? (
          <Text role="heading" numberOfLines={3} style={s.title}>
            {title}
          </Text>
        ) : null}
        {content ? (
          <Text numberOfLines={2} style={s.content}>
            {content}
          </Text>
        ) : (
          <View style={s.blank} />
        )}
        <View style={actions.length < 3 ? s.row : s.column}>
          {actions.map(({ text, answer, look = 'plain' }) => (
            <Tap key={text} onPress={() => close(answer)} style={[s.action, actions.length < 3 && s.share, s[look]]}>
              <Text style={[s.label, s[`${look}Label`]]}>{text}</Text>
            </Tap>
          ))}
        </View>
      </View>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, width, colors, text, isDarkMode }) => ({
  box: {
    width: width - 2 * px(20),
    paddingHorizontal: px(10),
    paddingBottom: 20,
    borderRadius: px(4),
    backgroundColor: colors.surface,
  },
  untitled: { paddingTop: 30 },
  title: { ...text.headline1, marginTop: px(40), marginHorizontal: px(15), fontWeight: '500', textAlign: 'center' },
  content: {
    ...text.bodyText1,
    alignSelf: 'center',
    maxWidth: px(260),
    // No padding: there a browser would show what the text has beyond its lines.
    marginTop: px(10),
    marginBottom: px(30),
    color: colors.itemSubTitleColor,
    textAlign: 'center',
  },
  blank: { height: px(40) },
  row: { flexDirection: 'row' },
  column: {},
  action: { minHeight: 40, marginHorizontal: 10, borderRadius: px(4), alignItems: 'center', justifyContent: 'center' },
  share: { flex: 1 },
  label: { ...text.headline3, fontWeight: '500' },
  plain: {},
  plainLabel: { color: colors.secondaryVariant },
  outlined: { borderWidth: 1, borderColor: isDarkMode ? '#5A5B5F' : '#F8F8F8' },
  outlinedLabel: { color: isDarkMode ? '#FFFFFF' : '#A3A7AB' },
  filled: { backgroundColor: colors.filled },
  filledLabel: { color: '#FFFFFF' },
}));
