import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

type Look = 'still' | 'good' | 'open';

/** A word about how things stand. */
function StatusTag({ text, look }: { text: string; look: Look }) {
  const s = useStyles();
  return (
    <Text numberOfLines={1} style={[s.tag, s[look]]}>
      {text}
    </Text>
  );
}

/** What became of a submission. */
export function DetailStatusTag({ state }: { state: number | null }) {
  if (state === 1) return <StatusTag look="still" text={S.hasRejected} />;
  return state === 3 ? <StatusTag look="good" text={S.hasPass} /> : <StatusTag look="open" text={S.inReview} />;
}

/** Whether readers see a document of a release library. */
export function ItemStatusTag({ publishState }: { publishState: number | null }) {
  if (publishState === 3) return <StatusTag look="still" text={S.inReview} />;
  const isPublished = publishState === 1;
  return <StatusTag look={isPublished ? 'good' : 'open'} text={isPublished ? S.hasRelease : S.noRelease} />;
}

const useStyles = makeStyles(({ px, colors, text, isDarkMode }) => ({
  tag: {
    ...text.caption5,
    flexShrink: 0,
    paddingHorizontal: px(6),
    paddingVertical: px(2),
    borderRadius: px(2),
    overflow: 'hidden',
  },
  still: { color: isDarkMode ? '#B3B3B3' : '#666666', backgroundColor: isDarkMode ? colors.surface : '#F0F0F0' },
  good: { color: isDarkMode ? '#73D13D' : '#237804', backgroundColor: isDarkMode ? '#16260D' : '#EBF5E7' },
  open: { color: isDarkMode ? '#FFC53D' : '#AD6800', backgroundColor: isDarkMode ? '#2B2006' : '#FBF3E6' },
}));
