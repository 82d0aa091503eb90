import { S } from '~/core/src/texts/l10n';
import type { Tone } from '~/core/src/theme/colors';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

function StatusTag({ text, tone }: { text: string; tone: Tone }) {
  const s = useStyles();
  return (
    <Text numberOfLines={1} style={[s.tag, s[tone]]}>
      {text}
    </Text>
  );
}

/** The result of a submission. */
export function DetailStatusTag({ state }: { state: number | null }) {
  if (state === 1) return <StatusTag tone="quiet" text={S.hasRejected} />;
  return state === 3 ? <StatusTag tone="good" text={S.hasPass} /> : <StatusTag tone="warning" text={S.inReview} />;
}

/** The publish state of a document in a release library. */
export function ItemStatusTag({ publishState }: { publishState: number | null }) {
  if (publishState === 3) return <StatusTag tone="quiet" text={S.inReview} />;
  const isPublished = publishState === 1;
  return <StatusTag tone={isPublished ? 'good' : 'warning'} text={isPublished ? S.hasRelease : S.noRelease} />;
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  tag: {
    ...text.caption5,
    flexShrink: 0,
    paddingHorizontal: px(6),
    paddingVertical: px(2),
    borderRadius: px(2),
    overflow: 'hidden',
  },
  ...colors.tones,
}));
