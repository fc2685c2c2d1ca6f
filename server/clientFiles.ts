/*
 * Answers HTTP requests with files from one folder, compressed where the format gains by it and
 * the client accepts it. A request's path is parsed, decoded and checked against the folder before
 * anything is read. Compressed content is kept in memory by encoding and file, and made anew when
 * the file's date differs. Whatever fails on the way ends as a 404.
 */
import { readFile, stat } from "node:fs/promises";
import type { RequestListener } from "node:http";
import { extname, join, resolve, sep } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";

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
/** The other formats are compressed already. */
const COMPRESSIBLE = /\.(html|js|css|json|txt|svg|ico)$/;

type Encoding = "br" | "gzip";

const compressors: Readonly<Record<Encoding, (content: Buffer) => Promise<Buffer>>> = {
  // Quality 5 is well below Node's default of 11, trading some size for much less time.
  br: (content) =>
    promisify(brotliCompress)(content, {
      params: {
        [constants.BROTLI_PARAM_QUALITY]: 5,
        [constants.BROTLI_PARAM_SIZE_HINT]: content.length,
      },
    }),
  gzip: (content) => promisify(gzip)(content),
};

/** Serves the files below a folder, and nothing else. */
export function clientFiles(folder: string): RequestListener {
  const root = resolve(folder);
  const compressed = new CompressedFiles();
  return async (request, response) => {
    try {
      // The host only completes the URL, as a request brings just a path. Parsing also cuts off
      // the query.
      const { pathname } = new URL(request.url ?? "/", "http://localhost");
      const file = join(root, decodeURIComponent(pathname === "/" ? "/index.html" : pathname));
      // Checked after decoding, since "..%2f" becomes "../" only there. The separator matters:
      // below "/srv/client", the path "/srv/client.key" would pass without it.
      if (!file.startsWith(root + sep)) throw new Error("Outside the folder");
      // A missing header turns into the text "undefined", which names neither encoding.
      const accepted = String(request.headers["accept-encoding"]);
      const encoding = (["br", "gzip"] as const).find((name) => accepted.includes(name));
      const isCompressible = COMPRESSIBLE.test(file);
      const isCompressed = isCompressible && encoding !== undefined;
      // Read before any header is set, so that a failure leaves the 404 without the file's type or
      // caching.
      const content = await (isCompressed ? compressed.read(file, encoding) : readFile(file));
      response.setHeader("Content-Type", TYPES[extname(file)] ?? "application/octet-stream");
      // Sent with uncompressed answers too, or a cache might hand one client's encoding to
      // another.
      if (isCompressible) response.setHeader("Vary", "Accept-Encoding");
      if (isCompressed) response.setHeader("Content-Encoding", encoding);
      // The names of built files change with their content; the page's own doesn't.
      const built = pathname.startsWith("/assets/");
      response.setHeader("Cache-Control", built ? "max-age=31536000, immutable" : "no-cache");
      response.end(content);
    } catch {
      response.writeHead(404).end("Not found");
    }
  };
}

/** Compresses each file once, until it changes. */
class CompressedFiles {
  /**
   * Promises are kept, not buffers: requests that come while a file is being compressed wait for
   * the same work.
   */
  private readonly kept = new Map<string, { date: number; content: Promise<Buffer> }>();

  async read(file: string, encoding: Encoding): Promise<Buffer> {
    const { mtimeMs: date } = await stat(file);
    const key = `${encoding} ${file}`;
    const known = this.kept.get(key);
    // Any other date counts as a change, even an earlier one, as when an older file is put back.
    if (known?.date === date) return known.content;
    const content = readFile(file).then(compressors[encoding]);
    this.kept.set(key, { date, content });
    // The next request tries again.
    content.catch(() => this.kept.delete(key));
    return content;
  }
}
