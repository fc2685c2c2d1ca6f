/*
 * Shows one reward of the calendar, either a day or the stage, and sends the claim when it is
 * tapped. `setInfo` stores which entry it stands for, and `showStatus` works out the look from the
 * manager's data, both then and whenever a claim is announced. The entry is the same object that
 * the message handler marks as received, so a redraw is enough to pick up the change.
 */
import { type Button, Component, type Node, type Sprite } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { SeasonSignStatus, seasonSignMag } from "./SeasonSignDataManager";

export enum SeasonSignItemType {
  common = 0,
  stage = 1,
}

/** A day of the calendar, or the stage that enough of them lead to. */
export class SeasonSignItem extends Component {
  item!: SimpleItem;
  day!: Sprite;
  button!: Button;
  /** Sets apart what can be claimed. */
  light!: Node;

  private entry: proto.SeasonSignInInfoData | null = null;
  private type = SeasonSignItemType.common;
  /**
   * Counts days from 0; -1 means that there is no day number, as for the stage.
   */
  private index = -1;

  override onLoad(): void {
    const { LocalMsg_Season_Sign_Check_Common, LocalMsg_Season_Sign_Check_Stage } = LOCAL_MESSAGE;
    // Both kinds of cell listen to both events, since claiming a day may also unlock the stage.
    Net.listenLoaclMessage(LocalMsg_Season_Sign_Check_Common, this.showStatus, this);
    Net.listenLoaclMessage(LocalMsg_Season_Sign_Check_Stage, this.showStatus, this);
  }

  setInfo(entry: proto.SeasonSignInInfoData, type: SeasonSignItemType, index = -1): void {
    // Must come before `showStatus`, which reads all three.
    Object.assign(this, { entry, type, index });
    this.item.setView(entry.rewardInfo, true);
    this.item.setNameVisible(false);
    this.day.node.active = index >= 0;
    // The pictures count from 1, so index 0 takes `sjqd_1`.
    if (index >= 0) setTexture(this.day, `seasonsign/sjqd_${index + 1}`);
    this.showStatus();
  }

  private showStatus(): void {
    // An event may arrive before `setInfo` has been called.
    if (!this.entry) return;
    const status =
      this.type === SeasonSignItemType.stage
        ? seasonSignMag.stageStatus()
        : seasonSignMag.commonStatus(this.entry, this.index);
    const canSign = status === SeasonSignStatus.sign;
    this.light.active = canSign;
    this.item.setCanReceiveVisible(canSign);
    this.item.setAleadyGetVisible(status === SeasonSignStatus.received);
    // This is what ties a claim to the right cell: `onSign` doesn't pass its own day.
    this.button.interactable = canSign;
    this.item.setGray(this.isMissed(status));
  }

  private isMissed(status: SeasonSignStatus): boolean {
    const { curDay = 0 } = seasonSignMag.seasonSignData ?? {};
    // With `curDay` 9, an unclaimed day 3 is missed as 3 < 9, while day 10 is still to come. The
    // index check leaves out the stage, which can't be missed.
    return status === SeasonSignStatus.unsign && this.index >= 0 && this.index + 1 < curDay;
  }

  /**
   * The manager takes the day from its own `curDay`, so a tap claims today's reward, whatever the
   * index here.
   */
  onSign(): void {
    if (this.type === SeasonSignItemType.stage)
      seasonSignMag.req_Msg_ReceiveSeasonSignInStageRewardReq();
    else seasonSignMag.req_Msg_ReceiveSeasonSignInRewardReq();
  }
}
