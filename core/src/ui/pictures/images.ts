import type { ImageSourcePropType } from 'react-native';
import { images } from '~/core/src/generated/images';

export type ImageName = keyof typeof images;

/** A picture of the app, by its path below "assets/images/", with or without a leading "/". */
export const img = (name: ImageName | `/${ImageName}`): ImageSourcePropType =>
  images[name.replace(/^\//, '') as ImageName];

/** The same for a path that was stored or sent, such as "assets/images/home/empty_data.png"; undefined if there is none. */
export const imgAt = (path: string): ImageSourcePropType | undefined =>
  images[path.replace('assets/images/', '') as ImageName];
