/*
 * Opens its page only when achievement info is there, and asks for a check of the red dot at the
 * start and whenever the player's farm currency has grown. The last count is the baseline for the
 * next comparison.
 */
import { Role } from "@/Logic/Common/account/Role";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { achieventManager } from "./achieventManager";

/** Leads to the achievements, once the server has told of them. */
export class AchievementButton extends SideButton {
  private sprites = 0;

  override onLoad(): void {
    super.onLoad();
    this.sprites = countSprites();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.checkSprites, this);
  }

  override start(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Achievement_OnCheckRed);
  }

  /** Those picked up on the farm count for an achievement. */
  private checkSprites(): void {
    const before = this.sprites;
    // The baseline follows a falling count, too, so picking up again after spending still triggers
    // a check.
    this.sprites = countSprites();
    if (this.sprites > before) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Achievement_OnCheckRed);
  }

  override press(): void {
    if (achieventManager.getAchievementInfo()) super.press();
  }
}

const countSprites = (): number =>
  Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_FarmCurrency);
