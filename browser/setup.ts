import type { TestProject } from "vitest/node";
import { settings } from "../server/settings";
import { openSite } from "./site";

declare module "vitest" {
  interface ProvidedContext {
    site: string;
  }
}

/** One build and one server for all browser tests. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  settings.tutorial = false;
  const server = await openSite();
  project.provide("site", server.url);
  return () => server.close();
}
