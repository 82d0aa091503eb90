import type { ImagePickerOptions } from 'expo-image-picker';
import { pickMedia } from './media_picker';

/** An iPhone gives the originals of its album, unless it is told to write them anew; those in iCloud it does not even have. */
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: async ({ videoExportPreset }: ImagePickerOptions) => {
    if (!videoExportPreset) throw new Error('PHPhotosErrorNetworkAccessRequired');
    return { assets: [{ uri: 'file:///cache/1.mp4', type: 'video', fileName: 'IMG_1.mp4', duration: 12_000 }] };
  },
}));

test('a film of the album comes whole, though it lies in iCloud', async () => {
  expect(await pickMedia('album', 'videos')).toMatchObject([{ name: 'IMG_1.mp4', type: 'video/mp4', seconds: 12 }]);
});
