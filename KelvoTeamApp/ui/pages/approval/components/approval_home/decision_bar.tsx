import { Image } from 'react-native';
import { isDecided } from '~/core/src/models/approval/approval_codes';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ApprovalStateTag } from '~/core/src/ui/approval/approval_state_tag';
import { RejectAgreeButton } from '~/core/src/ui/approval/reject_agree_button';
import { KeepClear } from '~/core/src/ui/lists/float_over';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import type { decisionOn } from '../decide';

type Props = {
  /** The kinds of content in the approval. */
  kinds: string[] | null;
  status: number | null;
  decision: ReturnType<typeof decisionOn>;
};

/** The bottom of a waiting card: an icon for the content, and 驳回 and 同意, or the new state after a decision. */
export function DecisionBar({ kinds, status, decision }: Props) {
  const s = useStyles();
  return (
    <KeepClear style={s.bar}>
      <ContentTypeIcon kinds={kinds ?? []} />
      {isDecided(status) ? (
        <ApprovalStateTag state={status} />
      ) : (
        <RejectAgreeButton width={76} height={32} fontSize={13} {...decision} />
      )}
    </KeepClear>
  );
}

const typeImages: [kind: string, image: ImageName, label: string][] = [
  ['doc', 'approval/manuscript_type.png', S.article],
  ['audio', 'approval/voice_type.png', S.voice],
  ['video', 'approval/video_type.png', S.video],
  ['img', 'approval/image_type.png', S.picture],
  ['live', 'approval/live_type.png', S.live],
  ['h5', 'approval/h5_type.png', 'H5'],
  ['other', 'approval/other_type.png', S.otherKind],
];

/** The icon of the first kind in `typeImages` that the approval has. */
function ContentTypeIcon({ kinds }: { kinds: string[] }) {
  const s = useStyles();
  const found = typeImages.find(([kind]) => kinds.includes(kind));
  return found ? <Image source={img(found[1])} style={s.type} accessible aria-label={found[2]} /> : null;
}

const useStyles = makeStyles(({ px }) => ({
  bar: {
    minHeight: px(42),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: px(10),
    gap: px(12),
  },
  type: { width: px(22), height: px(22), marginRight: 'auto' },
}));
