import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { NodeLayerName } from "./NodeLayerName";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The delay is in seconds. */
    [LOCAL_MESSAGE.localMsg_AutoPop_Spread]: { type: number; time: number };
    /** Whether the tabs stand before the pages or behind them. */
    [LOCAL_MESSAGE.LocalMsg_ShowNavigationNode]: boolean;
    [LOCAL_MESSAGE.LocalMsg_SelecetNavigationBtn]: NodeLayerName;
    [LOCAL_MESSAGE.MainScenePage]: NodeLayerName;
    /** Whether the player can turn the pages. */
    [LOCAL_MESSAGE.EnablePageViewTouch]: boolean;
    [LOCAL_MESSAGE.GuideEnablePageViewEvent]: boolean;
    /** The boxes won in fights. */
    [LOCAL_MESSAGE.OnPackageInfo]: proto.Msg_GetRankPackageInfoRsp;
    /** Of these, the position of one that can be opened, and of one that was. */
    [LOCAL_MESSAGE.RankBoxUnlocked]: number;
    [LOCAL_MESSAGE.RankBoxOpen]: number;
    /** One on or one back in the order of the shown deck. */
    [LOCAL_MESSAGE.Localmsg_NextRightHeroID]: 1 | -1;
    /** The id of a card. */
    [LOCAL_MESSAGE.LocalMsg_Card_Level_Upgrade]: number;
    [LOCAL_MESSAGE.LocalMsg_UpdateCardStrengthLv]: { displayState: number; curLv: number };
    [LOCAL_MESSAGE.LocalMsg_UpdateCardSynthesisLv]: { displayState: number; curLv: number };
    /** How many copies of a card came in. */
    [LOCAL_MESSAGE.LocalMsg_PlayCardIncreaseAnim]: number;
  }
}
