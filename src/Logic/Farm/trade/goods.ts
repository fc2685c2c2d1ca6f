/*
 * Rules for purchase limits: a maxBuyTimes of zero means none, a nextRefreshTime of zero a limit
 * for life.
 */
import type { proto } from "@/Protocol/client_protocol";

export type Good = proto.BlackMarketGoodsInfo;

export const isLeft = ({ maxBuyTimes, buyTimes }: Good): boolean =>
  maxBuyTimes === 0 || buyTimes < maxBuyTimes;

export const limitText = ({ nextRefreshTime }: Good): string =>
  nextRefreshTime === 0 ? "终身限购：" : "今日限购：";
