import { Image, type ImageProps } from 'expo-image';
import { useState } from 'react';
import { type ImageName, img } from './images';

type Props = Pick<ImageProps, 'style' | 'contentFit' | 'onLoad' | 'cachePolicy'> & {
  url: string | null | undefined;
  placeholder?: ImageName;
  onError?: () => void;
};

/** A picture from the network, which screen readers skip. The placeholder is shown while it loads, and if it can't be loaded. */
export function NetworkPicture({ url, placeholder = 'approval/placehold_detail.png', onError, ...rest }: Props) {
  const [failed, setFailed] = useState<string>();
  const instead = img(placeholder);
  const fail = () => {
    if (!url || url === failed) return;
    setFailed(url);
    onError?.();
  };
  return (
    <Image
      alt=""
      source={url && url !== failed ? { uri: url } : instead}
      placeholder={instead}
      placeholderContentFit="cover"
      recyclingKey={url ?? ''}
      onError={fail}
      {...rest}
    />
  );
}
