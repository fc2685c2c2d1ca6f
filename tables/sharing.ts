/*
 * Lists what sharing a card pull, a duel or a joint game brings, ten diamonds each, with the texts
 * around it.
 */
import { SharedType } from "@/Table/enums";
import type { Rows } from ".";

const { SharedType_PullCard, SharedType_PVP, SharedType_PVE } = SharedType;

/**
 * The index becomes the ID, starting at 0, so add new tips at the end.
 */
const tips = ["没有分享成功，再试一次吧", "好友还没有收到哦", "分享给好友，才能领到钻石"];

export default {
  /** What the first share of a day brings. */
  ShareTypeTable: [
    { Type: SharedType_PullCard, DiamondCount: 10, Title: "看看我抽到了哪位传说英雄！" },
    { Type: SharedType_PVP, DiamondCount: 10, Title: "这一局我守住了，你也来试试？" },
    { Type: SharedType_PVE, DiamondCount: 10, Title: "一起守塔，走得更远！" },
  ],
  ShareResultTipsTable: tips.map((Tips, ID) => ({ ID, Tips })),
  TipsTable: {
    RecoredGameTooShortTime: "录像时间太短，无法分享",
    ShareGameSuccess: "分享成功",
    ShareGameFail: "分享失败",
  },
} satisfies Rows;
