/*
 * Lays out one reward item for both clubs, so that the two popups look alike. The same `layOut`
 * serves as a prefab for the rows of a list and as a part placed directly in a popup for the daily
 * reward.
 */
import { addPart, type Node, type NodeOptions, prefab } from "@/engine";
import { button, inset, label, picture, progressBar, simpleItem, strong } from "@/kit";
import { itemCall } from "@/kit/itemFace";
import { GameClubItemNode, QQGameClubItemNode } from "./ClubItemNode";

export const CLUB_WIDTH = 550;
const SIZE = { width: CLUB_WIDTH, height: 132 } as const;

function layOut(it: GameClubItemNode | QQGameClubItemNode, root: Node) {
  // The panel is 10 lower than the 132 of its cell, which keeps stacked rows apart.
  inset(root, { ...SIZE, height: 122 });
  const item = simpleItem(root, { x: -210, size: 96, named: false });
  // The claim button and the received mark share x 190, as they take turns there.
  const place = { x: 190, width: 140, height: 72 };
  const claim = button(root, "领取", { ...place, color: "green", click: () => it.onClickBtn() });
  const bar = progressBar(root, { x: -30, y: -20, width: 230, height: 30 });
  // The keys have to match the fields of both item classes.
  return {
    item,
    canReceiveNode: itemCall(item.node, "UI/item_claimable").node,
    btnGet: claim.node,
    spr_already_received: picture(root, "UI/item_received", { x: 190, width: 72, height: 72 }).node,
    progressBar: bar,
    lbprogress: label(bar.node, strong),
    lbtitle: label(root, { ...strong, x: -145, y: 22, align: "left", width: 260, height: 34 }),
  };
}

export const gameClubRow = prefab(GameClubItemNode, SIZE, layOut);
export const qqRow = prefab(QQGameClubItemNode, SIZE, layOut);

export const gameClubItem = (parent: Node, place: NodeOptions): GameClubItemNode =>
  addPart(parent, GameClubItemNode, { ...SIZE, ...place }, layOut);
export const qqItem = (parent: Node, place: NodeOptions): QQGameClubItemNode =>
  addPart(parent, QQGameClubItemNode, { ...SIZE, ...place }, layOut);
