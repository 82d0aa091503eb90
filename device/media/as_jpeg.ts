import type { PickedFile } from './media_picker';

/** Only Android needs this: the picker of iPhones converts photos itself. */
export const asJpeg = async (file: PickedFile): Promise<PickedFile> => file;
