import { readFile } from "node:fs/promises";
import type { RequestListener } from "node:http";
import { extname, join, resolve, sep } from "node:path";

const TYPES: Readonly<Record<string, string>> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".txt": "text/plain; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".webp": "image/webp",
  ".ico": "image/x-icon",
  ".mp3": "audio/mpeg",
  ".ogg": "audio/ogg",
  ".woff2": "font/woff2",
};

/** Serves the files below a folder, and nothing else. */
export function clientFiles(folder: string): RequestListener {
  const root = resolve(folder);
  return async (request, response) => {
    try {
      const { pathname } = new URL(request.url ?? "/", "http://localhost");
      const file = join(root, decodeURIComponent(pathname === "/" ? "/index.html" : pathname));
      if (!file.startsWith(root + sep)) throw new Error("Outside the folder");
      const content = await readFile(file);
      response.setHeader("Content-Type", TYPES[extname(file)] ?? "application/octet-stream");
      // The names of built files change with their content; the page's own doesn't.
      const built = pathname.startsWith("/assets/");
      response.setHeader("Cache-Control", built ? "max-age=31536000, immutable" : "no-cache");
      response.end(content);
    } catch {
      response.writeHead(404).end("Not found");
    }
  };
}
