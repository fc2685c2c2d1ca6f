import { ShopItemType } from "@/Logic/Common/CommonInterface";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Shows the way to the shop's diamonds to a player who has too few. */
export class GotoShop extends PopLayer {
  gotoshopClick(): void {
    if (this.isClosing) return;
    // It would cover the shop.
    GetPopLayer("prefab/TaskDetailLayer")?.get(PopLayer)?.hide();
    const shopItem = ShopItemType.ShopItemType_Diamond;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, { shopItem, bPlayEffect: false });
    this.hide();
  }
}
