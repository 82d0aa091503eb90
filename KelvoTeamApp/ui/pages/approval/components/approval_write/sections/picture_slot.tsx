import type { Data } from '~/core/src/models/content/my_file_list_model';
import { makeStyles } from '~/core/src/theme/make_styles';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Application } from '~/KelvoTeamApp/routers/application';

type Props = {
  /** For screen readers. */
  label: string;
  url: string | null;
  shape?: 'landscape' | 'portrait' | 'third';
  onPick: (picture: Data) => void;
};

/** Shows a picture, or a plus if there is none. A tap opens the repository to choose one. */
export function PictureSlot({ label, url, shape = 'landscape', onPick }: Props) {
  const s = useStyles();
  async function pick() {
    const params = { mediaType: 'image', isSendApproval: 0 };
    const [picture] = (await Application.push('/asset-selector-page', { params })) ?? [];
    if (picture) onPick(picture);
  }
  return (
    <Tap label={`${url ? '更换' : '选择'}${label}`} onPress={pick} style={[s.slot, s[shape]]}>
      {url ? <CustomNetworkImage url={url} /> : <FaIconWidget icon="plus" size={20} color={s.plus.color} />}
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.itemSubTitleColor,
    borderRadius: px(4),
  },
  landscape: { width: px(108), height: px(81) },
  portrait: { width: px(108), height: px(192) },
  third: { flex: 1, height: px(81) },
  plus: { color: colors.itemSubTitleColor },
}));
