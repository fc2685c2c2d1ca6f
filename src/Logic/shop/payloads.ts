import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { ShopToggle } from "./ShopToggle";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_Select_ShopToggle]: ShopToggle;
    [LOCAL_MESSAGE.LocalMsg_JumpShop]: ShopSection | undefined;
    [LOCAL_MESSAGE.LocalMsg_AutoScrollAssignPos]: ShopSection | undefined;
    [LOCAL_MESSAGE.LocalMsg_SetShopReddotVisible]: { bshow: boolean; name: "select" | "spcard" };
    [LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode]: { nodename: string; offsetY: number };
    /** The id of one whose time is over. */
    [LOCAL_MESSAGE.LocalMsg_ShopSummonGift_Remove]: string;
    /** Whether the boxes for a card of the player's choice show. */
    [LOCAL_MESSAGE.LocalMsg_Shop_ShowCustomizedNode]: boolean;
    /** The id of the pet's item. */
    [LOCAL_MESSAGE.localMsg_PetEvent_PetUpgrade_Success]: string;
    /** Of the player's own pets on the deck page. */
    [LOCAL_MESSAGE.localMsg_PetList_Height]: number;
    /** The battle map of this season, which the player doesn't have. */
    [LOCAL_MESSAGE.LocalMsg_ShopBattleMapShop]: number;
  }
}

interface ShopSection {
  shopItem: number;
  bPlayEffect: boolean;
}
