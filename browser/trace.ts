import type { Page } from "playwright-core";

interface TraceEvent {
  readonly name: string;
  readonly pid: number;
  readonly tid: number;
  /** When it began and how long it lasted, in microseconds. */
  readonly ts: number;
  readonly dur?: number;
  /** Microseconds of processor time. */
  readonly tdur?: number;
  readonly args: { readonly name?: string };
}

/** What the browser calls the work of one frame, and any work that nothing can interrupt. */
type Work = "FireAnimationFrame" | "RunTask";

/**
 * Milliseconds of processor time that each piece of the client's work took. A clock would count
 * whatever else the machine does, too.
 */
export async function trace(page: Page, work: Work, run: () => Promise<void>): Promise<number[]> {
  const browser = page.context().browser();
  if (!browser) throw new Error("Only a page of a browser can be traced");
  const categories = [
    work === "RunTask" ? "disabled-by-default-devtools.timeline" : "devtools.timeline",
  ];
  await browser.startTracing(page, { categories });
  await run();
  const recorded = (await browser.stopTracing()).toString();
  const { traceEvents } = JSON.parse(recorded) as { traceEvents: TraceEvent[] };
  const threads = new Set(
    traceEvents.filter(({ args }) => args?.name === "CrRendererMain").map(threadOf),
  );
  const events = traceEvents.filter((event) => threads.has(threadOf(event)));
  const copies = events.filter(({ name }) => name === COPY);
  return events
    .filter(({ name }) => name === work)
    .map((event) => (timeOf(event) - sum(copies.filter((copy) => isWithin(copy, event)))) / 1000);
}

/** Without a graphics chip the browser copies the canvas for each frame, which a phone doesn't. */
const COPY = "Commit";

const timeOf = ({ tdur = 0 }: TraceEvent): number => tdur;
const sum = (events: readonly TraceEvent[]): number =>
  events.reduce((total, event) => total + timeOf(event), 0);
const isWithin = (part: TraceEvent, { ts, dur = 0 }: TraceEvent): boolean =>
  part.ts >= ts && part.ts < ts + dur;

const threadOf = ({ pid, tid }: TraceEvent): string => `${pid} ${tid}`;

/**
 * Leaves out what a graphics chip would do: without one, that takes all processors. A canvas that
 * nothing changes isn't copied, either.
 */
export async function skipDrawing(page: Page): Promise<void> {
  await page.addInitScript(
    "Object.assign(WebGL2RenderingContext.prototype, { drawElements() {}, clear() {} })",
  );
}
