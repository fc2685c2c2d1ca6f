/*
 * Builds the parts of a ranking page: a button for the banner, and the ranking itself with a
 * scrolling list above the player's own row. Both kinds of row come from one prefab, so they look
 * alike. The own row and the notice for an empty ranking start hidden, and the component gets them
 * to show when it has data.
 */
import { fontSizes } from "@/art/style";
import { addNode, type Node, type NodeOptions } from "@/engine";
import { button, label, list, remark } from "@/kit";
import { commonRankItem } from "@/Logic/Common/portraits/CommonRankItem.part";
import { ActivityRanking } from "./ActivityRanking";
import { PAGE } from "./activityPage.part";

const OWN = 116;

/** On the page's banner: leads to what the places bring. */
export const rewardsOfPlaces = (banner: Node, click: () => void): Node =>
  button(banner, "排名奖励", {
    x: 208,
    y: -36,
    width: 132,
    height: 66,
    fontSize: fontSizes.text,
    color: "blue",
    click,
  }).node;

interface RankingOptions extends NodeOptions {
  readonly height: number;
  /** The `itemType` of its rows. */
  readonly kind?: number;
}

/** `nobody`: what stands there until somebody is ranked. */
export function ranking(
  parent: Node,
  nobody: string,
  { height, kind, ...place }: RankingOptions,
): ActivityRanking {
  const player = commonRankItem(kind);
  const root = addNode(parent, { ...place, width: PAGE.width, height });
  const own = player.instantiate();
  // Puts the own row at the bottom: with a height of 800 its centre is at -342 and it spans -400
  // to -284.
  own.node.y = (OWN - height) / 2;
  own.node.active = false;
  root.addChild(own.node);
  // The list takes the rest, 8 above the own row: with a height of 800 it is 676 high around 62,
  // from -276 to 400.
  const room = { y: OWN / 2 + 4, width: PAGE.width, height: height - OWN - 8 } as const;
  return Object.assign(root.add(ActivityRanking), {
    list: list(root, { ...room, spacing: 8 }),
    cell: player,
    own,
    empty: label(root, { ...remark, text: nobody, y: room.y, active: false }).node,
  });
}
