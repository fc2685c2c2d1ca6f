import { errorReporter, onError } from "@/engine";
import { operator } from "./operator";

/** From here on the developers hear of errors, where a client for that is present. */
export function startErrorReports(environment: string, release: string): void {
  const reporter = errorReporter();
  if (!reporter || !operator.errorReports) return;
  reporter.init({ endpoint: operator.errorReports, environment, release });
  onError((error, where) => reporter.capture(describe(error, where)));
}

/** "Uncaught TypeError: x is null" is reported as a TypeError. */
function describe(error: unknown, where: string) {
  const message = error instanceof Error ? error.message : String(error);
  const type = /^\S+ ([^:]+):/.exec(message)?.[1];
  const name = type ?? (error instanceof Error ? error.name : where);
  const stack = error instanceof Error ? error.stack : undefined;
  return { name, message, ...(stack && { stack }) };
}
