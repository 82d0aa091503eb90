import type { ImagePickerOptions } from 'expo-image-picker';
import { pickMedia } from './media_picker';

/** Without a preset, an iPhone returns the original video, and fails if that is only in iCloud. */
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: async ({ videoExportPreset }: ImagePickerOptions) => {
    if (!videoExportPreset) throw new Error('PHPhotosErrorNetworkAccessRequired');
    return { assets: [{ uri: 'file:///cache/1.mp4', type: 'video', fileName: 'IMG_1.mp4', duration: 12_000 }] };
  },
}));

test('a video from the album is complete, even if it is only in iCloud', async () => {
  expect(await pickMedia('album', 'videos')).toMatchObject([{ name: 'IMG_1.mp4', type: 'video/mp4', seconds: 12 }]);
});
