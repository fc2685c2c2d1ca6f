/*
 * Adds the payload types of the collection's and gifts' local messages to the shared
 * `LocalPayload` interface by declaration merging. It holds types only and does nothing at run
 * time.
 */
import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { tab } from "@/Table/table_gen";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The entry of the collection. */
    [LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_View]: number;
    [LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_item_Red]: number;
    /**
     * The server's answer as it came, awards included, for the window to show.
     */
    [LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni_Start]: proto.Msg_HeroGiftSkynetRewardRsp;
    /** `ID` of the cell. */
    [LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni]: number;
    /** `ID` of the cell. */
    [LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni_Scalx]: number;
    [LOCAL_MESSAGE.LocalMsg_GeroGift_EnergyBox_Select]: tab.ItemQuality;
    [LOCAL_MESSAGE.LocalMsg_GeroGift_EnergyBox_BeginAni]: proto.Msg_HeroGiftEnergyBoxRewardRsp;
  }
}
