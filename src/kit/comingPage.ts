import { palette } from "@/art/style";
import { Align, type Component, Node, Prefab } from "@/engine";
import { everywhere } from "./align";
import { label } from "./label";
import { heading } from "./texts";

/** What a page of the lobby shows until it is built, with what there is already. */
export function comingPage<C extends Component>(
  type: new () => C,
  name: string,
  addOthers: (page: C, root: Node) => void,
): Prefab<C> {
  return new Prefab(() => {
    const root = new Node();
    root.add(Align).edges = everywhere;
    const outline = { color: palette.ink, width: 7 };
    label(root, { text: name, y: 30, fontSize: 88, bold: true, outline });
    label(root, { text: "正在筹备，敬请期待", y: -50, ...heading });
    const page = root.add(type);
    addOthers(page, root);
    return page;
  });
}
