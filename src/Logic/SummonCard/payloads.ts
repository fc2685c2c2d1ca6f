import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_UpdateSummonCardBtnReddot]: {
      pos: "tencard" | "tencarddemond" | "boxaward" | "SummonCard_XingChen_One";
      bred: boolean;
    };
    /** Whether it is lit. */
    [LOCAL_MESSAGE.LocalMsg_StarVipSummonCardRed]: boolean;
    /** The id of the card that the player marks, of many. */
    [LOCAL_MESSAGE.LocalMsg_NotifyUnpackRebateSelectCard]: number;
    /** Whether the player takes ten at a time. */
    [LOCAL_MESSAGE.LocalMsg_NotifyItemCnt]: boolean;
  }
}
