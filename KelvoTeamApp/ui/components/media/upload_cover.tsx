import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { createStore, type StoreApi, useStore } from 'zustand';
import { S } from '~/core/src/texts/l10n';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

/** The progress of an upload in percent. A store, so that only the ring renders again when it changes. */
export type Progress = StoreApi<number>;
export const createProgress = (): Progress => createStore<number>(() => 0);

type Props = {
  /** Undefined while the upload waits for others. */
  progress: Progress | undefined;
  hasFailed: boolean;
  onRetry: () => unknown;
  isSmall?: boolean;
};

/** Covers a picture or film while it is being uploaded, and receives its taps. */
export function UploadCover({ progress, hasFailed, onRetry, isSmall = false }: Props) {
  const s = useStyles();
  return (
    <View style={[s.cover, hasFailed && isSmall && s.belowCorner]}>
      {hasFailed ? (
        <>
          <Text style={[s.word, isSmall && s.small]}>{S.uploadFailNetwork}</Text>
          <Tap onPress={onRetry} hitSlop={8} style={[s.retry, isSmall && s.smallRetry]}>
            <Text style={[s.word, isSmall && s.small]}>重新上传</Text>
          </Tap>
        </>
      ) : (
        <>
          {progress ? <Moving progress={progress} /> : <Ring percent={0} />}
          <Text style={[s.word, s.small]}>{S.uploading}</Text>
        </>
      )}
    </View>
  );
}

const Moving = ({ progress }: { progress: Progress }) => <Ring percent={useStore(progress)} />;

const RADIUS = 15;
const AROUND = 2 * Math.PI * RADIUS;

function Ring({ percent }: { percent: number }) {
  const s = useStyles();
  const line = { cx: 18, cy: 18, r: RADIUS, fill: 'none', stroke: s.word.color, strokeWidth: 3 };
  return (
    <View role="progressbar" aria-label="上传进度" aria-valuenow={percent} style={s.ring}>
      <Svg width={36} height={36} style={s.turned}>
        <Circle {...line} strokeOpacity={0.25} />
        {percent > 0 ? (
          <Circle {...line} strokeLinecap="round" strokeDasharray={[(AROUND * percent) / 100, AROUND]} />
        ) : null}
      </Svg>
      <Text style={s.percent}>{`${percent}%`}</Text>
    </View>
  );
}

const useStyles = makeStyles(
  ({ px, colors }) => ({
    cover: {
      position: 'absolute',
      inset: 0,
      alignItems: 'center',
      justifyContent: 'center',
      gap: px(4),
      padding: px(4),
      backgroundColor: colors.veil,
    },
    // The remove button of a tile is in that corner.
    belowCorner: { paddingTop: px(24) },
    word: { color: colors.onFilled, fontSize: px(14), textAlign: 'center' },
    small: { fontSize: px(12) },
    retry: {
      minWidth: px(90),
      minHeight: px(32),
      marginTop: px(8),
      paddingHorizontal: px(8),
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: px(4),
      backgroundColor: colors.filled,
    },
    smallRetry: { minWidth: 0, minHeight: px(26), marginTop: 0 },
    ring: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
    // Circles start on the right; this ring starts at the top.
    turned: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
    percent: { color: colors.onFilled, fontSize: 9 },
  }),
  IN_BARS,
);
