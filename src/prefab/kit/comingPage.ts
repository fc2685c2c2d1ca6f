import { palette } from "@/art/style";
import { Align, Component, Node, Prefab } from "@/engine";
import { label } from "./label";

/** A page that does nothing yet. */
export class ComingPage extends Component {}

/** What a page of the lobby shows until there is more to it: its name. */
export function comingPage<C extends Component>(type: new () => C, name: string): Prefab<C> {
  return new Prefab(() => {
    const root = new Node();
    root.add(Align).edges = { left: 0, right: 0, top: 0, bottom: 0 };
    const outline = { color: palette.ink, width: 7 };
    label(root, { text: name, fontSize: 88, bold: true, outline });
    return root.add(type);
  });
}
