import { Image, type ImageProps } from 'expo-image';
import { useState } from 'react';
import { img } from './images';

type Props = Pick<ImageProps, 'style' | 'contentFit' | 'aria-label'> & { url: string | null | undefined };

/** A picture from the network. Until it is there, and in its place when it cannot be loaded, a packed one shows. */
export function NetworkPicture({ url, ...rest }: Props) {
  const [failed, setFailed] = useState<string>();
  const placeholder = img('approval/placehold_detail.png');
  return (
    <Image
      source={url && url !== failed ? { uri: url } : placeholder}
      placeholder={placeholder}
      placeholderContentFit="cover"
      recyclingKey={url ?? ''}
      onError={() => url && setFailed(url)}
      {...rest}
    />
  );
}
