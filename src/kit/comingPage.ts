import { palette } from "@/art/style";
import { Align, Component, Node, Prefab } from "@/engine";
import { everywhere } from "./align";
import { label } from "./label";

/** A page that does nothing yet. */
export class ComingPage extends Component {}

/** What a page of the lobby shows until there is more to it: its name. */
export function comingPage<C extends Component>(type: new () => C, name: string): Prefab<C> {
  return new Prefab(() => {
    const root = new Node();
    root.add(Align).edges = everywhere;
    const outline = { color: palette.ink, width: 7 };
    label(root, { text: name, fontSize: 88, bold: true, outline });
    return root.add(type);
  });
}
