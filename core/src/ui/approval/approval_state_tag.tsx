import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import { S } from '~/core/src/texts/l10n';
import type { Tone } from '~/core/src/theme/colors';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

const tags: Record<number, { text: string; tone: Tone }> = {
  [ApprovalState.inProgress]: { text: S.inApproval, tone: 'warning' },
  [ApprovalState.rejected]: { text: S.hasRejected, tone: 'bad' },
  [ApprovalState.passed]: { text: S.hasPass, tone: 'good' },
  [ApprovalState.revoked]: { text: S.hasRevocation, tone: 'ended' },
};

type Props = {
  state: number | null | undefined;
  /** The text for a revoked approval, if it isn't the usual one. */
  revoked?: string;
};

/** A coloured label with the state of an approval. Nothing if the state is unknown. */
export function ApprovalStateTag({ state, revoked }: Props) {
  const s = useStyles();
  const tag = tags[state ?? 0];
  if (!tag) return null;
  return <Text style={[s.tag, s[tag.tone]]}>{(state === ApprovalState.revoked && revoked) || tag.text}</Text>;
}

const useStyles = makeStyles(({ px, text, colors }) => ({
  tag: {
    ...text.caption4,
    flexShrink: 0,
    paddingHorizontal: px(8),
    paddingVertical: px(3),
    borderRadius: px(3),
    overflow: 'hidden',
  },
  ...colors.tones,
}));
