import { runUpload, type UploadRequest } from './upload_task';

/** Sends a file with the tus protocol; gives the address that the server assigned to it. */
export const uploadFile = async (uri: string, request: UploadRequest): Promise<string> =>
  runUpload(await (await fetch(uri)).blob(), request);
