import { files } from '~/device/storage/files';

export const InstallPlugin = {
  /** Browsers can't install an APK: it is saved as a download. */
  async installApk(name: string): Promise<void> {
    const link = document.createElement('a');
    link.href = await files.address('temporary', name);
    link.download = name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  },
};
