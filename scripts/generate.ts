import { generateProtocol } from "./protocol";
import { generateScreens } from "./screens";

/** Makes everything that is derived from sources in this repository. Nothing of it is committed. */
export default async function generate(): Promise<void> {
  generateProtocol();
  // Rows name messages: only now there are any.
  const { generateTables } = await import("./tables");
  generateTables();
  generateScreens();
}
