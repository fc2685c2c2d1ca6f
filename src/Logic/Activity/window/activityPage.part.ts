import { fontSizes } from "@/art/style";
import { addNode, type Node, type NodeOptions, type RichText } from "@/engine";
import {
  amount,
  button,
  heading,
  inset,
  label,
  picture,
  remark,
  richText,
  row,
  simpleItem,
  strong,
} from "@/kit";
import type { RewardRow } from "./RewardRow";

/** Room for a page. */
export const PAGE = { width: 588, height: 836 } as const;

/** A page's banner, at its top; `path`: its picture. */
export const BANNER = { width: 580, height: 168 } as const;

export function banner(root: Node, path: string): Node {
  return picture(root, path, { ...BANNER, y: (PAGE.height - BANNER.height) / 2 }).node;
}

/** How long the activity still runs. */
export function timeLeft(parent: Node, place: NodeOptions, text = "剩余时间") {
  const line = row(parent, { anchor: [1, 0.5], spacing: 6, ...place });
  label(line, { ...remark, text });
  return label(line, { ...amount, fontSize: fontSizes.small });
}

export const ROW = { width: 572, height: 140 } as const;
/** With the rewards' names. */
export const NAMED_ROW = { ...ROW, height: 168 } as const;

interface RewardRowOptions {
  /** The most rewards that a row has. */
  readonly items?: number;
  /** On the button that leads to what is asked for. */
  readonly go?: string;
}

/** A text above the rewards, and beside them what can be done. */
export function rewardRow(
  it: Pick<RewardRow, "onClickClaim" | "onClickGo">,
  root: Node,
  { items: count = 3, go }: RewardRowOptions = {},
): Pick<RewardRow, "lbTitle" | "items" | "btnGo" | "btnClaim" | "btnMore" | "done" | "todo"> {
  const { width, height } = root;
  inset(root, { width, height });
  const left = 16 - width / 2;
  const top = height / 2;
  const lbTitle: RichText = richText(root, { ...strong, x: left, y: top - 24, align: "left" });
  const shelf = row(root, { x: left, y: top - 90, anchor: [0, 0.5], spacing: 12 });
  const items = Array.from({ length: count }, () => simpleItem(shelf, { size: 84 }));
  return { lbTitle, items, ...rewardStates(it, root, { go }) };
}

interface StatesOptions {
  readonly go?: string | undefined;
  readonly x?: number;
  readonly y?: number;
}

/** What can be done with a row's rewards: only one of these shows. */
export function rewardStates(
  it: Pick<RewardRow, "onClickClaim" | "onClickGo">,
  root: Node,
  { go = "前往", x = ROW.width / 2 - 86, y = -14 }: StatesOptions = {},
): Pick<RewardRow, "btnGo" | "btnClaim" | "btnMore" | "done" | "todo"> {
  const place = { x, y, width: 148, height: 70 } as const;
  const text = { ...place, fontSize: fontSizes.text } as const;
  const state = (words: string) => {
    const node = addNode(root, place);
    label(node, { ...heading, fontSize: fontSizes.text, text: words });
    return node;
  };
  return {
    btnGo: button(root, go, { ...text, color: "blue", click: () => it.onClickGo() }).node,
    btnClaim: button(root, "领取奖励", { ...text, color: "green", click: () => it.onClickClaim() })
      .node,
    btnMore: button(root, "继续领取", { ...text, color: "green", click: () => it.onClickClaim() })
      .node,
    done: state("已领取"),
    todo: state("未完成"),
  };
}
