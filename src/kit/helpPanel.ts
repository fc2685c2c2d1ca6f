import { fontSizes } from "@/art/style";
import { addClips, addPart, Clip, LayoutBox, type Node, type NodeOptions } from "@/engine";
import { HelpPanel } from "@/Logic/Common/dialogs/HelpPanel";
import { bubbleAnchor, makeBubble } from "./bubble";
import { label } from "./label";

/** It is open once it is opaque. */
const expand_rainbow_help = new Clip(0.2, {
  ".": [
    { at: 0, opacity: 0, scale: 0.7 },
    { at: 0.2, opacity: 255, scale: 1 },
  ],
});

/** A window's explanation, as high as its text needs; `toggle` and `close` show and hide it. */
export function helpPanel(
  parent: Node,
  text: string,
  { width = 440, ...place }: NodeOptions = {},
): HelpPanel {
  const closed = { opacity: 0, touchable: false, z: 10 } as const;
  return addPart(parent, HelpPanel, { anchor: bubbleAnchor, ...closed, ...place }, (_, root) => {
    makeBubble(root);
    root.add(LayoutBox).setStyle({ kind: "column", spacing: 0, padding: 24 });
    const lines = { width: width - 48, align: "left", fontSize: fontSizes.small } as const;
    return {
      clip: addClips(root, { expand_rainbow_help }),
      lbl_help_info: label(root, { ...lines, text, lineHeight: 30 }),
    };
  });
}
