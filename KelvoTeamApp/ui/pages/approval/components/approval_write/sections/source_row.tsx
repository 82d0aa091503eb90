import { S } from '~/core/src/texts/l10n';
import { newsSources } from '~/core/src/texts/news_sources';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { choose } from '~/core/src/ui/dialogs/choice_sheet';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { useChange, useSetting } from '../settings_form';
import { TextRow } from './text_row';

const { motingAccount, cctvNews, cctvWeb, xinHuaNews, xinHuaWeb, peopleWeb, pearvideo, ynet, ...others } = newsSources;
/** The most used sources first, then all others in order. */
const sourceOptions = [
  ...[motingAccount, cctvNews, cctvWeb, xinHuaNews, xinHuaWeb, peopleWeb, pearvideo, ynet],
  ...Object.values(others).sort((a, b) => (a < b ? -1 : 1)),
].map((name) => ({ value: name, label: name }));

/** The source of the piece: typed, or chosen from the known ones. */
export const SourceRow = () => (
  <TextRow name="source" title={S.sourceTitle} hint={S.pleaseChoose} isRequired trailing={<SourceButton />} />
);

function SourceButton() {
  const s = useStyles();
  const source = useSetting('source');
  const change = useChange();
  async function select() {
    const chosen = await choose({ choices: sourceOptions, chosen: source });
    if (chosen !== undefined) change({ source: chosen });
  }
  return (
    <Tap hitSlop={8} onPress={select} style={s.button}>
      <Text style={s.label}>选择来源</Text>
    </Tap>
  );
}

const useStyles = makeStyles(
  ({ px, colors, text }) => ({
    button: {
      minWidth: px(68),
      minHeight: px(28),
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: px(8),
      borderRadius: px(2),
      backgroundColor: colors.tinted,
    },
    label: { ...text.caption4, fontWeight: '700', color: colors.onTinted },
  }),
  IN_BARS,
);
