import type { TestProject } from "vitest/node";
import { openSite } from "./site";

declare module "vitest" {
  interface ProvidedContext {
    site: string;
  }
}

/** One build and one server for all browser tests. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const server = await openSite();
  project.provide("site", server.url);
  return () => server.close();
}
