import { runUpload, type UploadRequest } from './upload_task';

/** Uploads a file with the tus protocol. Resolves to the address that the server has assigned to it. */
export const uploadFile = async (uri: string, request: UploadRequest): Promise<string> =>
  runUpload(await (await fetch(uri)).blob(), request);

/** False if a picked file was moved or deleted. */
export const canRead = (uri: string): Promise<boolean> =>
  fetch(uri)
    .then((file) => file.blob())
    .then((file) => file.slice(0, 1).arrayBuffer())
    .then(
      () => true,
      () => false,
    );
