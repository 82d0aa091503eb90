import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';

type Tag = { text: () => string; light: [color: string, ground: string]; dark: [color: string, ground: string] };
const tags: Record<number, Tag> = {
  [ApprovalState.inProgress]: { text: () => S.inApproval, light: ['#995C00', '#FFF3DB'], dark: ['#F2B544', '#40310F'] },
  [ApprovalState.rejected]: { text: () => S.hasRejected, light: ['#C9191A', '#FBE8E8'], dark: ['#FF9C99', '#4A1F1E'] },
  [ApprovalState.passed]: { text: () => S.hasPass, light: ['#237804', '#EBF5E5'], dark: ['#8FD36B', '#1F3A13'] },
  [ApprovalState.revoked]: { text: () => S.hasRevocation, light: ['#000000', '#E1E1E1'], dark: ['#FFFFFF', '#3A3A3C'] },
};

type Props = {
  state: number | null | undefined;
  /** What the tag of a revoked approval says. */
  revoked?: string;
};

/** How an approval stands, in its colours. */
export function ApprovalStateTag({ state, revoked }: Props) {
  const s = useStyles();
  const { isDarkMode } = useLook();
  const tag = tags[state ?? 0];
  if (!tag) return null;
  const [color, backgroundColor] = isDarkMode ? tag.dark : tag.light;
  return (
    <Text style={[s.tag, { color, backgroundColor }]}>
      {(state === ApprovalState.revoked && revoked) || tag.text()}
    </Text>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  tag: {
    ...text.caption4,
    flexShrink: 0,
    paddingHorizontal: px(8),
    paddingVertical: px(3),
    borderRadius: px(3),
    overflow: 'hidden',
  },
}));
