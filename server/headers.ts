import { createHash } from "node:crypto";
import page from "../index.html?raw";

/** The page's few own lines, by their content. */
const ownLines = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
  ([, lines = ""]) => `'sha256-${createHash("sha256").update(lines).digest("base64")}'`,
);

/**
 * Sent with everything. Scripts come from the client's own files alone, and none is made at
 * run time: some hosts forbid it. Messages, notices and pictures may come from other places.
 */
export const headers: Readonly<Record<string, string>> = {
  "Content-Security-Policy": [
    "default-src 'self'",
    ["script-src 'self'", ...ownLines].join(" "),
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' data: blob: http: https:",
    "media-src 'self' data: blob:",
    "connect-src 'self' data: blob: http: https: ws: wss:",
    "object-src 'none'",
    "base-uri 'none'",
    "form-action 'none'",
    "frame-ancestors 'none'",
  ].join("; "),
  "X-Content-Type-Options": "nosniff",
  "Referrer-Policy": "no-referrer",
};
