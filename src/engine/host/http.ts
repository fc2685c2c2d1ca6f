/*
 * Sends GET and POST requests and turns whatever happens into an outcome value, so callers check
 * `outcome` instead of catching errors. Both functions complete the address and hand over to
 * `exchange`, which races the replaceable `send` against a timer from the engine's clock.
 * Whichever settles the promise first decides the outcome.
 */
import { after } from "../clock";
import { fullAddress } from "./address";

interface HttpOptions {
  readonly headers?: Readonly<Record<string, string>>;
  /** Seconds until the request is given up. */
  readonly timeout?: number;
}

export interface HttpRequest extends HttpOptions {
  readonly method: "GET" | "POST";
  readonly url: string;
  readonly body?: string;
}

export type HttpOutcome =
  /** Any status counts as an answer, 404 too. */
  | {
      readonly outcome: "answered";
      readonly status: number;
      readonly bytes: Uint8Array;
      readonly text: string;
    }
  | { readonly outcome: "failed"; readonly error: unknown }
  | { readonly outcome: "timed out" };

/** What is under way. It never fails; after `abort` its outcome is "failed". */
export type HttpExchange = Promise<HttpOutcome> & { abort(): void };

// What browsers and Node.js have in common.
type Signal = { readonly aborted: boolean };
declare const AbortController: new () => { readonly signal: Signal; abort(): void };
declare const TextDecoder: new () => { decode(bytes: Uint8Array): string };
declare function fetch(
  url: string,
  request: HttpRequest & { signal: Signal },
): Promise<{ readonly status: number; arrayBuffer(): Promise<ArrayBuffer> }>;

/** Fails when no answer comes. */
type HttpSender = (
  request: HttpRequest,
  signal: Signal,
) => Promise<{ readonly status: number; readonly bytes: Uint8Array }>;

/**
 * The body is read to its end before this resolves, so the time limit covers the whole download
 * and not just the status.
 */
const sendByHost: HttpSender = async (request, signal) => {
  const response = await fetch(request.url, { ...request, signal });
  return { status: response.status, bytes: new Uint8Array(await response.arrayBuffer()) };
};

let send = sendByHost;

/**
 * Called without a sender, it puts the host's own `fetch` back.
 */
export function useHttp(sender = sendByHost): void {
  send = sender;
}

/**
 * The options are spread first, so they can't replace the method or the address.
 */
export function httpGet(url: string, options: HttpOptions = {}): HttpExchange {
  return exchange({ ...options, method: "GET", url: fullAddress(url) });
}

export function httpPost(url: string, body: string, options: HttpOptions = {}): HttpExchange {
  return exchange({ ...options, method: "POST", url: fullAddress(url), body });
}

function exchange(request: HttpRequest): HttpExchange {
  const controller = new AbortController();
  const answer = new Promise<HttpOutcome>((resolve) => {
    const stopWaiting = after(request.timeout ?? 5, () => {
      // This must come before the abort. The abort makes `send` reject, which would resolve to
      // "failed", but a promise keeps its first result: with a timeout of 2, the outcome at two
      // seconds stays "timed out".
      resolve({ outcome: "timed out" });
      controller.abort();
    });
    send(request, controller.signal)
      .then(
        ({ status, bytes }) =>
          resolve({
            outcome: "answered",
            status,
            bytes,
            // Decoded at each read, so an exchange of which only the bytes are used costs no
            // decoding; keep the text if it is needed repeatedly.
            get text() {
              return new TextDecoder().decode(bytes);
            },
          }),
        (error) => resolve({ outcome: "failed", error }),
      )
      .finally(stopWaiting);
  });
  return Object.assign(answer, { abort: () => controller.abort() });
}
