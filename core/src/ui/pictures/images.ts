import type { ImageSourcePropType } from 'react-native';
import { images } from '~/core/src/generated/images';

export type ImageName = keyof typeof images;

/** A picture packed with the app, by its name under "assets/images/", with or without a leading "/". */
export const img = (name: ImageName | `/${ImageName}`): ImageSourcePropType =>
  images[name.replace(/^\//, '') as ImageName];

/** The picture at a path that was stored or sent, such as "assets/images/home/empty_data.png", if the app has it. */
export const imgAt = (path: string): ImageSourcePropType | undefined =>
  images[path.replace('assets/images/', '') as ImageName];
