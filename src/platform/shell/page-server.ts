import { createReadStream, type Stats } from 'node:fs';
import { stat } from 'node:fs/promises';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';

/** Shown until the window's own page is loaded. */
export const EMPTY_PAGE = '/window.html';
/** The empty page behind a message box that stands alone. */
export const BOX_PAGE = `${EMPTY_PAGE}?box`;
export const ICON = '/window.png';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
};

export interface PageServer {
  origin: string;
  close(): void;
}

/** Serves the built page, and nothing else, to this machine. The system picks a free port. */
export async function startPageServer(options: { folder: string; icon: string; name: string }): Promise<PageServer> {
  const emptyPage = `<!doctype html><html lang="en"><head><meta charset="utf-8"><title>${escapeText(options.name)}</title>
<link rel="icon" href="${ICON}"><style>:root{color-scheme:light dark;background:light-dark(#f0f1f3,#12161b)}</style></head><body></body></html>`;

  const server = createServer((request, response) => {
    const path = readPath(request.url);
    if (request.method !== 'GET' || path === undefined) return refuse(response, 400);
    if (path === EMPTY_PAGE) return response.writeHead(200, { 'Content-Type': TYPES['.html'] }).end(emptyPage);
    const file = path === ICON ? options.icon : join(options.folder, path === '/' ? 'index.html' : path);
    sendFile(file, response).catch(() => refuse(response, 404));
  });
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(0, '127.0.0.1', resolve));
  server.unref();
  const { port } = server.address() as AddressInfo;
  return {
    origin: `http://127.0.0.1:${port}`,
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
}

/** Undefined for what names no file below the folder. */
function readPath(url = '/') {
  try {
    const path = decodeURIComponent(new URL(url, 'http://127.0.0.1').pathname);
    return path.includes('\0') || path.split(/[/\\]/).includes('..')
      ? undefined
      : normalize(path).replaceAll('\\', '/');
  } catch {
    return undefined;
  }
}

async function sendFile(file: string, response: ServerResponse) {
  const found: Stats = await stat(file);
  if (!found.isFile()) return refuse(response, 404);
  response.writeHead(200, {
    'Content-Type': TYPES[extname(file).toLowerCase()] ?? 'application/octet-stream',
    'Content-Length': found.size,
    'Cache-Control': 'no-cache', // an update replaces the files under their old names
    // Whatever runs in the page may read and write files, so only the page's own scripts do.
    'Content-Security-Policy': "script-src 'self'; worker-src 'self' blob:; object-src 'none'; base-uri 'none'",
    'X-Content-Type-Options': 'nosniff',
  });
  createReadStream(file)
    .on('error', () => response.destroy())
    .pipe(response);
}

const refuse = (response: ServerResponse, status: number) => response.writeHead(status).end();

const escapeText = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);
