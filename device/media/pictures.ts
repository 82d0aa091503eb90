import { files } from '~/device/storage/files';
import { preferences } from '~/device/storage/preferences';
import { createPictureStore } from './picture_store';

/** The pictures from the platform's servers, kept on the phone. */
export const UlvImageCacheManager = createPictureStore('libUlvCachedImageData', { files, preferences });
