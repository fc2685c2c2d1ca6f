/*
 * Puts a blue button with a voucher icon and a caption into the parent. The caller decides only
 * its position; a tap goes on to goToVouchers.
 */
import type { Node, NodeOptions } from "@/engine";
import { button, label, picture, strong } from "@/kit";
import { goToVouchers } from "./wayToVouchers";

/** Leads to the voucher shop. */
export function voucherButton(parent: Node, place: Pick<NodeOptions, "x" | "y">): void {
  const { node } = button(parent, "", {
    name: "vouchers",
    color: "blue",
    width: 150,
    height: 58,
    ...place,
    click: goToVouchers,
  });
  picture(node, "ItemIcon/voucher", { x: -46, y: 4, width: 46, height: 46 });
  label(node, { ...strong, text: "代金券", x: 18, y: 4 });
}
