/*
 * Finds the layouts under `src` and writes an interface that maps each one's prefab path to the
 * type of its component. The component is read from the layout's text by pattern, without running
 * it, so a layout has to keep to the form that `componentOf` expects.
 */
import { readdirSync, readFileSync } from "node:fs";
import { basename } from "node:path";
import { writeWhenChanged } from "./writeWhenChanged";

/** Writes the type of `openPopup`: by the path of each layout, the component on its root. */
export function generateScreens(): void {
  // Sorted, so that the same files give the same text and the output stays untouched.
  const files = readdirSync("src", { recursive: true, encoding: "utf8" }).sort();
  const layouts = files.filter((file) => file.endsWith(".layout.ts"));
  const screens = layouts.map((file) => {
    const name = basename(file, ".layout.ts");
    const path = `prefab/${name.startsWith("NewAllianceStudy") ? "newAlliance/" : ""}${name}`;
    return `  "${path}": ${componentOf(file)};\n`;
  });
  const text = `/** By path: the component of each screen. */\nexport interface Screens {\n${screens.join("")}}\n`;
  writeWhenChanged("src/generated/screens.ts", text);
}

/** The first thing that a layout names: `export default popup(changeName, …`. */
function componentOf(file: string): string {
  const text = readFileSync(`src/${file}`, "utf8");
  const component = text.match(/export default \w+\(\s*(\w+)/)?.[1];
  const imported = new RegExp(`import \\{[^}]*\\b${component}\\b[^}]*\\} from "([^"]+)"`);
  const from = component && text.match(imported)?.[1];
  if (!from) throw new Error(`${file}: the default export has to begin with an imported component`);
  const folder = file.slice(0, file.lastIndexOf("/"));
  // In `a/b/x.layout.ts`, an import from `./Foo` becomes `@/a/b/Foo`, since the generated file
  // lies in another folder.
  return `import("${from.replace(/^\.\//, `@/${folder}/`)}").${component}`;
}
