import { generateProtocol } from "./protocol";
import { generateScreens } from "./screens";
import { generateTables } from "./tables";

/** Makes everything that is derived from sources in this repository. Nothing of it is committed. */
export default async function generate(): Promise<void> {
  generateProtocol();
  generateTables();
  generateScreens();
}
