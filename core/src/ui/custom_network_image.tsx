import { Image, type ImageContentFit } from 'expo-image';
import { useEffect, useState } from 'react';
import { useLook } from '~/core/src/theme/look';
import { UlvImageCacheManager } from '~/device/pictures';
import { type ImageName, img } from './images';

type Props = {
  url: string | null | undefined;
  fit?: ImageContentFit;
  /** In design pixels; without them the picture fills its place. */
  width?: number;
  height?: number;
  radius?: number;
  placeholder?: ImageName;
};

/** A picture from the platform's servers. Its placeholder shows until it is there, and when it can't be had. */
export function CustomNetworkImage({ url, fit = 'cover', width, height, radius = 0, placeholder }: Props) {
  const { px } = useLook();
  const [address, onError] = usePicture(url);
  const instead = img(placeholder ?? 'home/place_holder_across.png');
  return (
    <Image
      source={address ? { uri: address } : instead}
      placeholder={instead}
      placeholderContentFit={fit}
      contentFit={fit}
      recyclingKey={url ?? ''}
      onError={onError}
      style={{
        width: width === undefined ? '100%' : px(width),
        height: height === undefined ? '100%' : px(height),
        borderRadius: px(radius),
      }}
    />
  );
}

/** Where the picture lies on this device, once it does. */
function usePicture(url: string | null | undefined) {
  const [found, setFound] = useState<{ url: string; address?: string }>();
  useEffect(() => {
    if (!url) return;
    let wanted = true;
    UlvImageCacheManager.find(url).then(
      (address) => wanted && setFound({ url, address }),
      () => wanted && setFound({ url }),
    );
    return () => {
      wanted = false;
    };
  }, [url]);
  const address = url ? (found?.url === url ? found.address : UlvImageCacheManager.known(url)) : undefined;
  return [address, () => url && setFound({ url })] as const;
}
