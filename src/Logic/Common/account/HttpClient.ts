import { type HttpExchange, httpGet, httpPost, reportError } from "@/engine";
import type { HttpOutcome } from "@/engine/host/http";
import { isValidObj } from "@/Logic/Common/CommonInterface/values";
import { sha1 } from "@/Logic/Utils/sha1";
import { ofDevice } from "./account";

/** Comes with an error or with an answer. */
type Callback<T> = (error: unknown, answer?: T) => void;

const TIMEOUT = 5;

const addressOf = (base: string, path: string, query: unknown): string =>
  base + path + (isValidObj(query) ? `?${query}` : "");

const answerIn = (result: HttpOutcome) =>
  result.outcome === "answered" && result.status >= 200 && result.status < 300 ? result : null;

/**
 * Small requests for texts and files. Apart from `GetV2`, a callback hears of an answer only;
 * whoever has to know of a failure looks at the exchange that each request returns.
 */
export class HttpClient {
  static readonly getInstance = ofDevice(() => new HttpClient());

  Get(base: string, path: string, query: unknown, callback?: Callback<string>): HttpExchange {
    const exchange = httpGet(addressOf(base, path, query), { timeout: TIMEOUT });
    return passOn("get", exchange, callback);
  }

  /** Sends a form. Without a body nothing is sent. */
  Post(
    base: string,
    path: string,
    query: unknown,
    body?: string,
    callback?: Callback<string>,
  ): HttpExchange | null {
    if (!body) return null;
    const headers = { "Content-Type": "application/x-www-form-urlencoded" };
    const exchange = httpPost(addressOf(base, path, query), body, { headers, timeout: TIMEOUT });
    return passOn("post", exchange, callback);
  }

  /** Always answers: with an empty text if nothing came. */
  GetV2(
    base: string,
    path: string,
    query: unknown,
    callback?: (text: string) => void,
  ): HttpExchange {
    const exchange = httpGet(addressOf(base, path, query), { timeout: TIMEOUT });
    return whenDone(exchange, (result) => {
      const text = result.outcome === "answered" ? result.text : "";
      console.log(`get: http res(${text.length}):${text}`);
      callback?.(text);
    });
  }

  Download(
    base: string,
    path: string,
    query: unknown,
    callback?: Callback<Uint8Array>,
  ): HttpExchange {
    const exchange = httpGet(addressOf(base, path, query), { timeout: TIMEOUT });
    return whenDone(exchange, (result) => {
      const answer = answerIn(result);
      if (answer) callback?.(null, answer.bytes);
      else console.log(`download---error: ${result.outcome}`);
    });
  }

  /** Signs three values, in whichever order they are given. */
  competeSign(a: unknown, b: unknown, c: unknown): string {
    return sha1([a, b, c].map(String).sort().join(""));
  }

  /** Douyin learns nothing from the client itself. */
  PostToTikTokWithContentTypeJson(_a: unknown, _b = 0): void {}
}

function whenDone(exchange: HttpExchange, handle: (result: HttpOutcome) => void): HttpExchange {
  exchange.then(handle).catch((error) => reportError(error, "handling an answer"));
  return exchange;
}

/** A callback that fails is called once more, with its failure. */
function passOn(name: string, exchange: HttpExchange, callback?: Callback<string>): HttpExchange {
  return whenDone(exchange, (result) => {
    const answer = answerIn(result);
    if (!answer) return;
    const { text } = answer;
    console.log(`${name}: http res(${text.length}):${text}`);
    try {
      callback?.(null, text);
    } catch (error) {
      console.log(`${name} err:`, error);
      callback?.(error);
    } finally {
      console.log(`${name} finally --- state: ${result.outcome}`);
    }
  });
}
