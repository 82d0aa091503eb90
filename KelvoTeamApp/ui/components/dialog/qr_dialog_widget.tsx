import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';
import { lightColors } from '~/core/src/theme/colors';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog, DialogCard } from '~/core/src/ui/dialogs/dialog';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';

export const QrDialog = {
  /** Shows the preview URL of a manuscript as a QR code for another phone. */
  show: (previewText = ''): Promise<unknown> => Application.show(<QrCard text={previewText} />),
};

function QrCard({ text }: { text: string }) {
  const s = useStyles();
  const { data, size } = encode(text, { border: 1 });
  const squares = data.flatMap((row, y) => row.map((dark, x) => (dark ? `M${x} ${y}h1v1h-1z` : '')));
  return (
    <Dialog>
      <DialogCard style={s.card}>
        <Svg viewBox={`0 0 ${size} ${size}`} style={s.code} aria-label="二维码">
          <Path d={squares.join('')} />
        </Svg>
        <Text style={s.hint}>扫一扫图上二维码，实时预览</Text>
      </DialogCard>
    </Dialog>
  );
}

// Also white in dark mode, because scanners need dark squares on a light background.
const useStyles = makeStyles(({ px, text }) => ({
  card: {
    width: px(210),
    minHeight: px(230),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: lightColors.surface,
  },
  code: { width: px(200), height: px(200) },
  hint: { ...text.bodyText2, color: lightColors.itemSubTitleColor },
}));
