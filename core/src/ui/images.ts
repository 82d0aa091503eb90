import type { ImageSourcePropType } from 'react-native';
import { images } from '~/core/src/generated/images';

export type ImageName = keyof typeof images;

/** A picture packed with the app, by its name under "assets/images/", with or without a leading "/". */
export const img = (name: ImageName | `/${ImageName}`): ImageSourcePropType =>
  images[name.replace(/^\//, '') as ImageName];
