/*
 * Lets the player type a new alliance name and sends it once the checks here have passed. The
 * field starts with the cached name. The pop-up stays open after the request and closes on the
 * local message that the name has changed, so a refused name can be edited and sent again.
 */
import type { EditBox, Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { isChEngNumber } from "@/Logic/PlayerInfo/name.rules";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SensitiveWordsManager } from "@/Logic/Utils/SensitiveWordsManager";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";

/** Gives the player's alliance another name, for diamonds. */
export class changeAllianceName extends PopLayer {
  r_name!: EditBox;
  lbl_cost_diamond!: Label;

  private readonly price = tab.Data.GetKeyValue_ConfigTable().AllianceModifyNameDiamondCost;

  override onLoad(): void {
    this.lbl_cost_diamond.text = this.price;
    // The field starts empty if no alliance info is cached.
    this.r_name.text = AllianceDataCacheManager.getInstance().allianceInfo?.baseInfo.name ?? "";
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Alliance_ChangeName, () => this.hide(), this);
  }

  onClickOk(): void {
    const name = this.r_name.text;
    // The first check that fails gives its tip and ends the attempt, so a player short of diamonds
    // hears of that before any fault in the name. Having exactly the price is enough.
    if (Role.Instance.Diamond < this.price) ShowTips("DiamondNotEnough");
    else if (!isChEngNumber(name)) ShowTips("OnlyChOrEngOrNum");
    else if (!SensitiveWordsManager.Instance.check(name)) ShowTips("ChangeNameError1");
    else Net.requestOnce(Ptl.ModifyAllianceNameReq, { name });
  }
}
