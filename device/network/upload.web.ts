import { runUpload, type UploadRequest } from './upload_task';

/** Sends a file with the tus protocol; gives the address that the server assigned to it. */
export const uploadFile = async (uri: string, request: UploadRequest): Promise<string> =>
  runUpload(await (await fetch(uri)).blob(), request);

/** False for a picked file that has been moved or deleted since. */
export const canRead = (uri: string): Promise<boolean> =>
  fetch(uri)
    .then((file) => file.blob())
    .then((file) => file.slice(0, 1).arrayBuffer())
    .then(
      () => true,
      () => false,
    );
