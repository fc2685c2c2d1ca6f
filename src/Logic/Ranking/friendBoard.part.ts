/*
 * Lays out the board of WeChat friends: the view for the shared canvas, the arrows below it, and a
 * cover for the time of loading. View and cover use the same box, so the cover hides just the
 * list.
 */
import { addNode, addPart, type Node, type NodeOptions } from "@/engine";
import { iconButton, label, picture, remark } from "@/kit";
import { ROW_WIDTH } from "./rankingRow.part";
import { WeChatRankingTemplate } from "./WeChatRankingTemplate";
import { WxRankView } from "./WxRankView";

const ARROWS = 90;

export const friendBoard = (parent: Node, place: NodeOptions & { height: number }) =>
  addPart(parent, WeChatRankingTemplate, place, (_, root) => {
    const box = { y: ARROWS / 2, width: ROW_WIDTH, height: place.height - ARROWS };
    const view = addPart(root, WxRankView, box, (it) => {
      // Has to be set in this callback: the view sends its name as soon as it is enabled.
      it.view_name = "friendRanking";
      return {};
    });
    const node_arrows = addNode(root, { y: (ARROWS - place.height) / 2 });
    iconButton(node_arrows, "UI/arrow", { x: -80, scale: [-1, 1], click: () => view.pageUp() });
    iconButton(node_arrows, "UI/arrow", { x: 80, click: () => view.pageDown() });
    const cover = picture(root, "UI/inset", { ...box, fit: "sliced" }).node;
    label(cover, { ...remark, text: "正在读取好友排行…" });
    return { view, node_arrows, spr_loading_bg: cover };
  });
