/*
 * Sends real requests through `httpGet` and `httpPost` to a small server on this machine. The
 * server echoes what it got, answers 404 or stays silent, depending on the path, so that each of
 * the three outcomes can be brought about.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, beforeAll, expect, test } from "vitest";
import { run } from "@/testing/stage";
import { useStaticHost } from "./address";
import { httpGet, httpPost } from "./http";

const server = createServer(async (request, response) => {
  // Returning without `end` leaves the request open, so only a timeout or an abort can finish it.
  if (request.url === "/silence") return;
  if (request.url === "/nothing") return response.writeHead(404).end("没有");
  let body = "";
  for await (const piece of request) body += piece;
  response.end(`${request.method} ${request.headers["content-type"]} ${body}`);
});

beforeAll(async () => {
  // Port 0 lets the system pick a free port, which `server.address()` can tell only once the
  // server listens.
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
  useStaticHost(`http://127.0.0.1:${(server.address() as AddressInfo).port}`);
});
afterAll(() => server.close());

test("an answer comes with its status, as text and as bytes", async () => {
  const headers = { "Content-Type": "application/x-www-form-urlencoded" };
  expect(await httpPost("/form", "a=1", { headers })).toMatchObject({
    outcome: "answered",
    status: 200,
    text: "POST application/x-www-form-urlencoded a=1",
  });
  expect(await httpGet("/nothing")).toMatchObject({
    outcome: "answered",
    status: 404,
    text: "没有",
    bytes: new Uint8Array([0xe6, 0xb2, 0xa1, 0xe6, 0x9c, 0x89]),
  });
});

test("no answer within the time is told apart from an error", async () => {
  // Two seconds here against the default of five below: after `run(2)` the first has timed out and
  // the second still waits.
  const slow = httpGet("/silence", { timeout: 2 });
  const patient = httpGet("/silence");
  await run(2);
  expect(await slow).toEqual({ outcome: "timed out" });

  patient.abort();
  expect(await patient).toMatchObject({ outcome: "failed" });
  expect(await httpGet("http://127.0.0.1:1/")).toMatchObject({ outcome: "failed" });
});
