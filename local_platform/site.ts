import { createReadStream, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { appPackage } from './app_package';
import { picture } from './pictures';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.ico': 'image/x-icon',
  '.webm': 'video/webm',
  '.wav': 'audio/wav',
  '.pdf': 'application/pdf',
};

const sizeOf = (path: string) => {
  const found = statSync(path, { throwIfNoEntry: false });
  return found?.isFile() ? found.size : undefined;
};

/** Sends a file from a folder. For an address without a file extension, which is a page, it sends index.html. */
function sendFile(request: IncomingMessage, response: ServerResponse, folder: string, path: string): void {
  const wanted = join(folder, path);
  // For a missing script it sends 404, not index.html: a tab with an earlier build would run the HTML as a script.
  const found = sizeOf(wanted) !== undefined || extname(path) ? wanted : join(folder, 'index.html');
  const size = sizeOf(found);
  if (size === undefined) return void response.writeHead(404).end();
  const headers = { 'Content-Type': types[extname(found)] ?? 'application/octet-stream', 'Accept-Ranges': 'bytes' };
  // Players can only seek if the server supports byte ranges.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const [start, end] = [Number(from ?? 0), to ? Math.min(Number(to), size - 1) : size - 1];
  if (from === undefined) response.writeHead(200, { ...headers, 'Content-Length': size });
  else
    response.writeHead(206, {
      ...headers,
      'Content-Length': end - start + 1,
      'Content-Range': `bytes ${start}-${end}/${size}`,
    });
  createReadStream(found, { start, end: Math.max(start, end) }).pipe(response);
}

/** The platform's own pages and sample files. */
const folders: Record<string, string> = {
  '/vindrelh5/': join(__dirname, 'h5'),
  '/media/': join(__dirname, 'media'),
};

/** Sends everything outside the API: the app's package, pictures, the platform's own files, or the browser build. */
export function sendSite(request: IncomingMessage, response: ServerResponse, path: string): void {
  if (path.startsWith('/packages/')) return void response.end(appPackage);
  if (/^\/(pictures|bucket-app)\//.test(path)) {
    const headers = { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=604800' };
    return void response.writeHead(200, headers).end(picture(path));
  }
  const own = Object.keys(folders).find((start) => path.startsWith(start)) ?? '';
  sendFile(request, response, folders[own] ?? 'dist', path.slice(own.length));
}
