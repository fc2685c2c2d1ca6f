/*
 * Fills in the player's picture, frame, name and alliance from Role and opens the profile on a
 * tap. Both halves are drawn on load and then again on their own messages: a changed head frame
 * redraws picture, frame and name, while two alliance messages redraw the alliance line.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkIconPathIsValid } from "@/Logic/Common/SeasonRankCommonFunc";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Who the player is: picture, name and alliance. */
export class PlayerStrip extends Component {
  l_name!: Label;
  lbl_alliance_name!: Label;
  spr_player_head!: Sprite;
  spr_player_head_frame!: Sprite;

  override onLoad(): void {
    this.showAlliance();
    this.setPlayerHead();
    const { LocalMsg_UpdateMainPageAllianceName, LocalMsg_UpdateAllianceBaseInfo } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame, this.setPlayerHead, this);
    Net.listenLoaclMessage(LocalMsg_UpdateMainPageAllianceName, this.showAlliance, this);
    Net.listenLoaclMessage(LocalMsg_UpdateAllianceBaseInfo, this.showAlliance, this);
  }

  setPlayerHead(): void {
    const { name, indexCard, avatarFrame } = Role.Instance.RoleData;
    this.l_name.text = name;
    const head = tab.Data.ItemTableByID.getValue(indexCard)?.Icon;
    // Without a valid path the picture shown so far stays.
    if (checkIconPathIsValid(head)) this.spr_player_head.setTexture(head);
    const frame = tab.Data.ItemTableByID.getValue(avatarFrame)?.Icon;
    // An item missing from the table hides the frame, rather than leaving an old one around a new
    // picture.
    this.spr_player_head_frame.node.active = frame !== undefined;
    if (frame) this.spr_player_head_frame.setTexture(frame);
  }

  private showAlliance(): void {
    const { isInAlliance, RoleData } = Role.Instance;
    // The alliance's data is read for members alone; others see a hint from the config table.
    this.lbl_alliance_name.text = isInAlliance
      ? RoleData.allianceData.allianceName
      : tab.Data.GetKeyValue_ConfigTable().NotHaveAllianceTip;
  }

  openProfile(): void {
    // The bare name means the imported function, not this method, so nothing calls itself.
    if (Role.Instance.IsGuideFinished()) openProfile(Role.Instance.RoleData.id);
    else ShowTips("FunctionClosedTip");
  }
}
