/*
 * Sets up the side buttons of the player's farm and the ways to refresh them. Other code calls
 * updateFarmRed or refreshFarmList; these send local messages, and a loaded column answers by
 * updating its red dots or its content. The level gift button decides by itself whether it still
 * shows.
 */
import { Role } from "@/Logic/Common/account/Role";
import { ButtonGroups, QV_ButtonRedMap } from "@/Logic/Main/battle/ButtonGroups";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";

/** Its buttons, from the top. */
export enum ButtonName_Farm {
  blackMan = "blackMan",
  giftlv = "giftlv",
  zhuangban = "zhuangban",
  recored = "recored",
  visiter = "visiter",
}

export function updateFarmRed(name: ButtonName_Farm, red: boolean): void {
  // Stored before the message is sent, so that listeners find the new state. It also stays in the
  // map when no column is there to hear it.
  QV_ButtonRedMap.set(name, red);
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_Farm);
}

export function refreshFarmList(): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ButtonGroups_RefreshFarmContent);
}

/** The column of buttons at the side of the player's own farm. */
export class ButtonsgroupNode_Farm extends ButtonGroups {
  override delayTime = 0;

  override onLoad(): void {
    // The role's id in the key keeps the states of different players apart.
    this.statusKey = `${Role.Instance.ID}_ButtonsgroupNode_Farm`;
    // Key and names are in place before the base class's onLoad runs.
    this.qv_RedKeys = Object.values(ButtonName_Farm);
    super.onLoad();
    const { localMsg_ButtonGroups_Farm, localMsg_ButtonGroups_RefreshFarmContent } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(localMsg_ButtonGroups_Farm, this.updateRed, this);
    Net.listenLoaclMessage(localMsg_ButtonGroups_RefreshFarmContent, this.setViewShow, this);
  }
}

/** Goes once the player has taken the gifts of all levels. */
export class LevelGiftButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.localMsg_FarmLvGiftRed,
      () => {
        // Asks again at each gift message, so the button can go while the farm is open.
        this.node.active = this.isAllowed();
      },
      this,
    );
  }

  protected override isAllowed(): boolean {
    return !farmManager.checklvGiftEnd();
  }
}
