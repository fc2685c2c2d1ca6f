import type { EditBox, Node, NodeOptions } from "@/engine";
import { editBox } from "@/kit";

/** Where the player types which room to join. */
export const roomNumber = (parent: Node, place: NodeOptions): EditBox =>
  editBox(parent, {
    name: "edit_room",
    ...place,
    width: 400,
    height: 76,
    placeholder: "房间号",
    maxLength: 15,
  });
