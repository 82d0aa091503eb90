import { createReadStream, statSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { extname, join } from 'node:path';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.ico': 'image/x-icon',
};

const isFile = (path: string) => statSync(path, { throwIfNoEntry: false })?.isFile() ?? false;

/** Sends a file of a folder. An address without an ending is a page, and every page begins with index.html. */
export function sendFile(response: ServerResponse, folder: string, path: string): void {
  const wanted = join(folder, path);
  // A script that is gone must not be answered with the page: an old tab would fail on it.
  const found = isFile(wanted) || extname(path) ? wanted : join(folder, 'index.html');
  if (!isFile(found)) return void response.writeHead(404).end();
  response.writeHead(200, { 'Content-Type': types[extname(found)] ?? 'application/octet-stream' });
  createReadStream(found).pipe(response);
}
