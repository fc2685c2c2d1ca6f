/*
 * Shows one entry of the farm's record: a picture of the deed, a sentence about it and how long
 * ago it was. The row keeps its record, so that a click can lead to the other player's farm or
 * open their profile.
 */
import { palette } from "@/art/style";
import { escapeMarkup, type Label, type RichText, type Sprite } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import { timeAgo } from "./timeAgo";

const { PickUp, SpeedUp } = proto.FarmRecodInfo.RecodState;

/** What somebody did at the player's farm. */
export class FarmRecordItem extends InfiniteCell<proto.FarmRecodInfo> {
  deed!: Sprite;
  lbtext!: RichText;
  lbtime!: Label;

  private record = new proto.FarmRecodInfo();

  UpdateContent(record: proto.FarmRecodInfo): void {
    this.record = record;
    // Whatever isn't a pick-up gets the flip picture, though textOf has words only for the two
    // known states.
    setTexture(this.deed, `farm/button/${record.state === PickUp ? "pick" : "flip"}`);
    this.lbtext.text = textOf(record);
    this.lbtime.text = timeAgo(record.opTime);
  }

  /** Leads to the other player's farm. */
  onClick(): void {
    const { targetRoleID: roleID, targetName: roleName } = this.record;
    // A record without a player's id leads nowhere.
    if (roleID) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Reset_View, { roleID, roleName });
  }

  checkRole(): void {
    farmManager.showPlayerInfo(this.record.targetRoleID);
  }
}

const mark = (text: string): string => `<color=${palette.good}>${text}</color>`;

function textOf(record: proto.FarmRecodInfo): string {
  const { state, targetName, targetAllianceName, pickUpAmount, farmSlotID, speedUpTime } = record;
  // Names are typed by players; unescaped, a < in one would be read as markup and spoil the
  // sentence.
  const name = `<u><color=${palette.highlight}>${escapeMarkup(targetName)}</color></u>`;
  // Without an alliance this stays empty, so no brackets are left standing in the sentence.
  const alliance = targetAllianceName && mark(`【${escapeMarkup(targetAllianceName)}】`);
  if (state === PickUp) return `${name}${alliance}捡走了您${mark(`${pickUpAmount}个`)}精灵`;
  // An unknown state gives an empty text rather than a wrong sentence.
  if (state !== SpeedUp) return "";
  const time = mark(farmManager.setTimeTXTString(speedUpTime));
  return `${name}${alliance}翻了您的${mark(`${farmSlotID}号位`)}精灵蛋，减少孵化时间${time}`;
}
