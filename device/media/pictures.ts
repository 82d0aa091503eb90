import { files } from '~/device/storage/files';
import { preference } from '~/device/storage/preferences';
import { createPictureStore } from './picture_store';

/** The disk cache for pictures from the platform's servers. */
export const UlvImageCacheManager = createPictureStore('libUlvCachedImageData', {
  files,
  index: preference('libUlvCachedImageData'),
});
