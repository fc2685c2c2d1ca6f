import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The product that the player chooses to lay. */
    [LOCAL_MESSAGE.LocalMsg_Select_ProduceID_Back]: number;
    [LOCAL_MESSAGE.LocalMsg_Produce_Back]: { slotID: number; productID: number };
    /** These name a nest of the shown farm. */
    [LOCAL_MESSAGE.LocalMsg_Farm_Refresh_Slot]: number;
    [LOCAL_MESSAGE.LocalMsg_Farm_Remove_Slot]: number;
    [LOCAL_MESSAGE.LocalMsg_Farm_Speed_Up]: number;
    [LOCAL_MESSAGE.LocalMsg_Farm_Speed_Up_Notice]: number;
    [LOCAL_MESSAGE.LocalMsg_Farm_ProducingEnd]: number;
    [LOCAL_MESSAGE.LocalMsg_Farm_BG_Button]: number;
    [LOCAL_MESSAGE.LocalMsg_Msg_FarmOwnerSpeedUpRsp]: number;
    [LOCAL_MESSAGE.LocalMsg_Farm_Pick_Up]: { slotID: number; inner: boolean };
    /** How many sprites were collected. */
    [LOCAL_MESSAGE.LocalMsg_Farm_Pick_Succeed]: number;
    /** What others did at the player's farm, in words. */
    [LOCAL_MESSAGE.LocalMsg_PushFarmStatusNotify]: string;
    [LOCAL_MESSAGE.LocalMsg_Farm_Reset_View]: { roleID: string; roleName: string };
    [LOCAL_MESSAGE.LocalMsg_Farm_RecordList_Succeed]: proto.FarmRecodInfo[];
    /** The newest first. */
    [LOCAL_MESSAGE.LocalMsg_Farm_FarmVisitRecordRsp]: proto.FarmVisitRecordInfoData[];
    [LOCAL_MESSAGE.LocalMsg_Msg_FarmBlackMarketInfoRsp]: proto.BlackMarketGoodsInfo[];
    /** The id of the good. */
    [LOCAL_MESSAGE.LocalMsg_Msg_FarmBlackMarketBuyRsp]: number;
    /** The ids of skins: the one worn, and those that the player looks at. */
    [LOCAL_MESSAGE.LocalMsg_Farm_Change_Slot_Sprite]: number;
    [LOCAL_MESSAGE.LocalMsg_FarmSkin_ChangeSelect]: number;
    [LOCAL_MESSAGE.LocalMsg_FarmSkin_ChangeProduct_Select]: number;
    [LOCAL_MESSAGE.LocalMsg_Msg_GetFarmStoreInfoRsp]: { getSprite: boolean; amount: number };
  }
}
