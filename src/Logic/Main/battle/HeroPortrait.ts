import { screen } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getCardSkinTab } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { CardFigure } from "../CardFigure";

const DEFAULT_CARD = 11010;

/** The hero whom the player has chosen to stand on the lobby's home page. */
export class HeroPortrait extends CardFigure {
  override onLoad(): void {
    const { height } = screen;
    // On a tall screen there is more room below.
    if (height > 1136) this.node.y += ((height - 1136) / 272) * 70;
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSkinData, this.setLiHui, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame, this.setLiHui, this);
  }

  override onEnable(): void {
    this.setLiHui();
    // A greeting.
    this.leap();
  }

  setLiHui(): void {
    const id = Role.Instance.RoleData.showCardID || DEFAULT_CARD;
    const card = tab.Data.CardTableByID.getValue(id);
    if (card?.PortraitSpineID) this.setCardSpine(card, getCardSkinTab(id));
  }
}
