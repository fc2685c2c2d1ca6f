/*
 * Runs the file handler on a real local server and compares what arrives over HTTP. One group of
 * cases asks for paths, both good and malformed; the other changes a file between requests to see
 * that compressed copies don't go stale.
 */
import { mkdirSync, mkdtempSync, utimesSync, writeFileSync } from "node:fs";
import { createServer, type IncomingHttpHeaders, request } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { brotliDecompressSync, gunzipSync } from "node:zlib";
import { afterAll, beforeAll, expect, test } from "vitest";
import { clientFiles } from "./clientFiles";

/**
 * The served folder lies one level deeper, so that `client.key` can stand beside it. That name
 * begins like the folder's own, which a comparison without the separator would let through.
 */
const folder = mkdtempSync(join(tmpdir(), "client-"));
const server = createServer(clientFiles(join(folder, "client")));

beforeAll(async () => {
  mkdirSync(join(folder, "client", "assets"), { recursive: true });
  writeFileSync(join(folder, "client", "index.html"), "page");
  writeFileSync(join(folder, "client", "assets", "图 1.js"), "script");
  writeFileSync(join(folder, "client.key"), "secret");
  // Port 0 lets the system choose a free one, which `get` then asks the server for.
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
});
afterAll(() => server.close());

/** Unlike `fetch`, it sends a path as it stands, and leaves the answer as it is. */
function get(path: string, headers = {}): Promise<{ headers: IncomingHttpHeaders; body: Buffer }> {
  const { port } = server.address() as AddressInfo;
  return new Promise((resolve, reject) => {
    request({ port, host: "127.0.0.1", path, headers }, (response) => {
      const pieces: Buffer[] = [];
      response.on("data", (piece) => pieces.push(piece));
      response.on("end", () => resolve({ headers: response.headers, body: Buffer.concat(pieces) }));
    })
      .on("error", reject)
      .end();
  });
}

// Content type and body are checked as one text; "undefined" stands for the missing type of a 404.
// An encoded slash survives the parsing of the URL and becomes a way up only when decoded, so
// those cases reach the handler's own check.
test.each([
  ["/?from=menu", "text/html; charset=utf-8: page"],
  [`/assets/${encodeURIComponent("图 1.js")}`, "text/javascript; charset=utf-8: script"],
  ["/assets", "undefined: Not found"],
  ["/../client.key", "undefined: Not found"],
  ["/..%2fclient.key", "undefined: Not found"],
  ["/%2e%2e%2fclient.key", "undefined: Not found"],
  ["/%", "undefined: Not found"],
  ["/a%00", "undefined: Not found"],
  ["//", "undefined: Not found"],
])("GET %s gives %j", async (path, expected) => {
  const { headers, body } = await get(path);
  expect(`${headers["content-type"]}: ${body}`).toBe(expected);
});

test.each([
  ["gzip, deflate, br, zstd", "br", brotliDecompressSync],
  ["gzip, deflate", "gzip", gunzipSync],
  ["identity", undefined, (body: Buffer) => body],
])(
  "to whoever accepts %s, texts go as %s, and always the latest",
  async (accepted, encoding, read) => {
    const file = join(folder, "client", "notes.txt");
    for (const [day, text] of ["old", "new"].entries()) {
      writeFileSync(file, text);
      // Both texts are equally long and written in quick succession, so the dates are set by hand:
      // 0 and 1 second after the epoch.
      utimesSync(file, day, day);
      // The second round asks for an unchanged file, which a kept copy may answer.
      for (let time = 0; time < 2; time++) {
        const { headers, body } = await get("/notes.txt", { "accept-encoding": accepted });
        expect(headers["content-encoding"]).toBe(encoding);
        expect(read(body).toString()).toBe(text);
      }
    }
  },
);
