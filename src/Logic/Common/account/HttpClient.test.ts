/*
 * Runs the client against a fake host that records each request and takes its status from the
 * address. Callbacks are collected in lists, so the tests show which answers get through, in what
 * order, and what happens on a timeout or a failing callback.
 */
import { createHash } from "node:crypto";
import { expect, test, vi } from "vitest";
import { type HttpRequest, useHttp } from "@/engine/host/http";
import { expectError, run } from "@/testing/stage";
import { HttpClient } from "./HttpClient";

const http = HttpClient.getInstance();
/**
 * Shared by the tests and not emptied between them, so they look at the last entry or at those
 * added since a noted length.
 */
const requests: HttpRequest[] = [];

/** "/404" answers with that status, "/silence" never. */
useHttp(async (request) => {
  requests.push(request);
  if (request.url.includes("/silence")) await new Promise(() => {});
  const status = Number(/\d{3}/.exec(request.url)?.[0] ?? 200);
  return { status, bytes: new TextEncoder().encode(`${status} 公告`) };
});

// An empty text and null add no question mark, but 0 counts as a query.
test.each([
  ["", "http://host/file"],
  [null, "http://host/file"],
  ["a=1", "http://host/file?a=1"],
  [0, "http://host/file?0"],
])("the query %j makes the address %s", (query, url) => {
  http.Get("http://host", "/file", query);
  expect(requests.at(-1)).toMatchObject({ method: "GET", url });
});

test("only a good answer is passed on; GetV2 always calls back", async () => {
  const heard: unknown[] = [];
  http.Get("http://host", "/200", "", (error, text) => heard.push([error, text]));
  http.Get("http://host", "/404", "", () => heard.push("never"));
  http.Get("http://host", "/silence", "", () => heard.push("never"));
  http.Download("http://host", "/500", "", () => heard.push("never"));
  http.GetV2("http://host", "/404", "", (text) => heard.push(text));
  http.GetV2("http://host", "/silence", "", (text) => heard.push(text));
  await run();
  // `GetV2` does not look at the status, so the text of the 404 arrives too.
  expect(heard).toEqual([[null, "200 公告"], "404 公告"]);
  // Five seconds is the client's timeout; only then does the silent `GetV2` call back, with an
  // empty text.
  await run(5);
  expect(heard.slice(2)).toEqual([""]);
});

test("a form is sent as it is, and not at all without a body", async () => {
  const before = requests.length;
  expect(http.Post("http://host", "/form", "")).toBeNull();
  http.Post("http://host", "/form", "", "a=1&b=2");
  expect(requests.slice(before)).toMatchObject([
    {
      method: "POST",
      body: "a=1&b=2",
      headers: { "Content-Type": "application/x-www-form-urlencoded" },
    },
  ]);
});

test("a callback that fails hears of its failure; a second one is reported", async () => {
  expectError(/broken/);
  const callback = vi.fn((_error: unknown) => {
    throw new Error("broken");
  });
  http.Get("http://host", "/file", "", callback);
  await run();
  // The first call gets null and throws; the second gets that error and throws again, which ends
  // in `reportError`.
  expect(callback.mock.calls.map(([error]) => String(error))).toEqual(["null", "Error: broken"]);
});

test("values are signed in the order of their texts", () => {
  const digest = (text: string) => createHash("sha1").update(text, "latin1").digest("hex");
  expect(http.competeSign("b", "a", "c")).toBe(digest("abc"));
  // Sorted as texts, "10" comes before "9".
  expect(http.competeSign(9, 10, "é")).toBe(digest("109é"));
  // SHA-1 works in blocks of 64 bytes and its padding needs at least 9, so 55 bytes still fit one
  // block and 56 need a second.
  for (const length of [55, 56, 64, 119, 200])
    expect(http.competeSign("x".repeat(length), "", "")).toBe(digest("x".repeat(length)));
});
