import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Image, Platform, StyleSheet, View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { glide } from '~/core/src/ui/motion/glide';
import { type ImageName, img } from '~/core/src/ui/pictures/images';
import { Text } from '~/core/src/ui/text';
import { PageLoadingSign } from './loading_sign';

type Props = {
  /** Shows a loading sign instead, while it is unknown whether there is any content. */
  isLoading?: boolean;
  image?: ImageName;
  /** Replaces "暂无内容". */
  text?: ReactNode;
  /** Design pixels above the picture. */
  top?: number;
};

/** Shown instead of a list or page without content. */
export function EmptyWidget({ isLoading = false, image = 'home/empty_data.png', text, top = 187 }: Props) {
  const s = useStyles();
  const { px } = useLook();
  if (isLoading) return <Loading />;
  return (
    <View style={[s.empty, { paddingTop: px(top) }]}>
      <Image source={img(image)} style={s.picture} resizeMode="contain" />
      {typeof text === 'object' ? text : <Text style={s.text}>{text ?? S.noContent}</Text>}
    </View>
  );
}

/** A loading sign. It appears after 300 ms, so that quick replies don't make it flash. */
function Loading() {
  const s = useStyles();
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (Platform.OS === 'web') return;
    const coming = Animated.sequence([Animated.delay(300), glide(opacity, 1, 150)]);
    coming.start();
    return () => coming.stop();
  }, [opacity]);
  const sign = <PageLoadingSign size="large" color={s.indicator.color} />;
  if (Platform.OS === 'web') return <View style={[s.loading, browserOnly.coming]}>{sign}</View>;
  return <Animated.View style={[s.loading, { opacity }]}>{sign}</Animated.View>;
}

/** A CSS animation: it also runs while the browser is busy with rendering. An `Animated.View` would ignore its keyframes. */
const browserOnly = StyleSheet.create({
  coming: {
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDelay: '300ms',
    animationDuration: '150ms',
    animationFillMode: 'both',
  } as object,
});

const useStyles = makeStyles(({ px, colors, text }) => ({
  loading: { height: px(300), alignItems: 'center', justifyContent: 'center' },
  indicator: { color: colors.secondaryVariant },
  empty: { alignItems: 'center', gap: px(25) },
  picture: { width: px(170), height: px(125) },
  text: { ...text.bodyText3, color: colors.itemSubTitleColor },
}));
