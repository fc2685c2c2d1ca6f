import { mkdirSync, mkdtempSync, writeFileSync } from "node:fs";
import { createServer, request } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, test } from "vitest";
import { clientFiles } from "./clientFiles";

const folder = mkdtempSync(join(tmpdir(), "client-"));
const server = createServer(clientFiles(join(folder, "client")));

beforeAll(async () => {
  mkdirSync(join(folder, "client", "assets"), { recursive: true });
  writeFileSync(join(folder, "client", "index.html"), "page");
  writeFileSync(join(folder, "client", "assets", "图 1.js"), "script");
  writeFileSync(join(folder, "client.key"), "secret");
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
});
afterAll(() => server.close());

/** Unlike `fetch`, it sends a path as it stands. */
function get(path: string): Promise<string> {
  const { port } = server.address() as AddressInfo;
  return new Promise((resolve, reject) => {
    request({ port, host: "127.0.0.1", path }, (response) => {
      let body = "";
      response.on("data", (piece) => {
        body += piece;
      });
      response.on("end", () => resolve(`${response.headers["content-type"]}: ${body}`));
    })
      .on("error", reject)
      .end();
  });
}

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
  expect(await get(path)).toBe(expected);
});
