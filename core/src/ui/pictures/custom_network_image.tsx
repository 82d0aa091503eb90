import type { ImageContentFit } from 'expo-image';
import { useEffect, useState } from 'react';
import { useLook } from '~/core/src/theme/look';
import { UlvImageCacheManager } from '~/device/media/pictures';
import type { ImageName } from './images';
import { NetworkPicture } from './network_picture';

type Props = {
  url: string | null | undefined;
  fit?: ImageContentFit;
  /** In design pixels. Without them the picture fills its parent. With a width alone, it keeps its proportions. */
  width?: number;
  height?: number;
  radius?: number;
  placeholder?: ImageName;
};

/** The proportions of the placeholder. */
const PLACEHOLDER_RATIO = 3 / 2;

/** A picture from the platform's servers, which is stored on the phone. */
export function CustomNetworkImage({ url, fit = 'cover', width, height, radius = 0, placeholder }: Props) {
  const { px } = useLook();
  const [address, forget] = usePicture(url);
  const [ratio, setRatio] = useState(PLACEHOLDER_RATIO);
  const keepsRatio = width !== undefined && height === undefined;
  return (
    <NetworkPicture
      url={address}
      placeholder={placeholder ?? 'home/place_holder_across.png'}
      contentFit={fit}
      onError={forget}
      onLoad={({ source }) => setRatio(source.width / source.height || PLACEHOLDER_RATIO)}
      style={{
        width: width === undefined ? '100%' : px(width),
        ...(keepsRatio ? { aspectRatio: ratio } : { height: height === undefined ? '100%' : px(height) }),
        borderRadius: px(radius),
      }}
    />
  );
}

/** The address of the stored copy; undefined until there is one. */
function usePicture(url: string | null | undefined) {
  const [found, setFound] = useState<{ url: string; address?: string }>();
  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    UlvImageCacheManager.find(url).then(
      (address) => isCurrent && setFound({ url, address }),
      () => isCurrent && setFound({ url }),
    );
    return () => {
      isCurrent = false;
    };
  }, [url]);
  const address = url ? (found?.url === url ? found.address : UlvImageCacheManager.known(url)) : undefined;
  return [address, () => url && setFound({ url })] as const;
}
