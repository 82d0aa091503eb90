import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

const tags: Record<number, { text: () => string; background: string; color: string }> = {
  [ApprovalState.inProgress]: { text: () => S.inApproval, background: '#FFF3DB', color: '#D48806' },
  [ApprovalState.rejected]: { text: () => S.hasRejected, background: '#FBE8E8', color: '#DC2122' },
  [ApprovalState.passed]: { text: () => S.hasPass, background: '#EBF5E5', color: '#389E00' },
  [ApprovalState.revoked]: { text: () => S.hasRevocation, background: '#E1E1E1', color: '#000000' },
};

/** How an approval stands, in its colours. */
export function ApprovalStateTag({ state }: { state: number | null | undefined }) {
  const s = useStyles();
  const tag = tags[state ?? 0];
  return tag ? <Text style={[s.tag, { color: tag.color, backgroundColor: tag.background }]}>{tag.text()}</Text> : null;
}

const useStyles = makeStyles(({ px, text }) => ({
  tag: { ...text.caption4, paddingHorizontal: px(8), paddingVertical: px(3), borderRadius: px(3), overflow: 'hidden' },
}));
