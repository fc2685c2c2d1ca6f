/*
 * Shows one bather with a speech bubble that holds either the nickname or a short spoken line.
 * setInfo picks the first text: heat if the time is over, a greeting for somebody who has just
 * come, otherwise the name. A spoken line gives way to the name by itself, and a check each second
 * brings back the heat lines once the bath has run out. saysName tells the two uses of the bubble
 * apart.
 */
import {
  Component,
  call,
  delay,
  type Label,
  type Node,
  repeatForever,
  runAction,
  type Sprite,
  scaleTo,
  sequence,
  stopActions,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { HotspringManager } from "./HotspringManager";

const comings = ["终于休息啦", "好舒服", "呼呼~"];
const endings = ["热热热", "要晕了"];

const MINUTE = 60;

/** Somebody in the water, and what they say. */
export class AllianceHotspringPlayerNode extends Component {
  bubble!: Node;
  lbname!: Label;
  head!: Sprite;
  /** On who has been in for too long. */
  hotRed!: Node;
  selfNode!: Node;

  private baseInfo: proto.AllianceHotspringInfo | null = null;
  /**
   * False while a line is being spoken, so that switching names on or off does not cut it short;
   * sayName reads the new setting when the line ends.
   */
  private saysName = true;

  override onLoad(): void {
    this.bubble.setScale(0);
    this.hotRed.active = false;
    // One beat takes 1.2 seconds, and selfNode repeats it for as long as it is there.
    const beat = sequence(scaleTo(0.6, 1.12), scaleTo(0.6, 1));
    runAction(this.selfNode, repeatForever(beat));
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_AllianceHotspring_NameStatus,
      () => {
        if (this.saysName) this.sayName();
      },
      this,
    );
  }

  getUserId(): string {
    return this.baseInfo?.roleid ?? "";
  }

  setInfo(info: proto.AllianceHotspringInfo, hasJustCome: boolean): void {
    this.baseInfo = info;
    this.selfNode.active = info.roleid === Role.Instance.ID;
    const { AllianceHotRoleTable: looks, AllianceHotRoleTableByCardID: byCard } = tab.Data;
    // A head icon without a look of its own gets the first one in the table.
    const look = byCard.getValue(info.headIcon) ?? looks[0];
    if (look) {
      setTexture(this.head, look.Head);
      this.head.node.setPosition(look.Head_x, look.Head_y);
      this.hotRed.setPosition(look.HotRed_x, look.HotRed_y);
    }
    this.schedule(this.checkTime, 1);
    if (this.overTime > 0) this.sayItIsHot();
    else if (hasJustCome) this.say(comings);
    else this.sayName();
  }

  private get overTime(): number {
    // Negative while the bath lasts, and seconds past its end afterwards.
    return getServerUtcTime() - (this.baseInfo?.endTime ?? 0);
  }

  private checkTime(): void {
    const { overTime } = this;
    // Speaks at 0, 60, 120 seconds and so on past the end; 61 gives a remainder of 1 and stays
    // quiet.
    if (overTime >= 0 && overTime % MINUTE === 0) this.sayItIsHot();
  }

  private sayItIsHot(): void {
    this.hotRed.active = true;
    this.say(endings);
  }

  private say(texts: readonly string[]): void {
    this.saysName = false;
    // Math.random stays below 1, so the index stays within the list.
    this.lbname.text = texts[Math.floor(Math.random() * texts.length)] ?? "";
    // Ends a line still running; its pending sayName would otherwise break off the new one.
    stopActions(this.bubble);
    this.bubble.setScale(0);
    // The bubble grows for 0.3 seconds and stays for 1.7, so the name returns after 2 seconds.
    const steps = [scaleTo(0.3, 1), delay(1.7), call(() => this.sayName())];
    runAction(this.bubble, sequence(...steps));
  }

  private sayName(): void {
    this.saysName = true;
    const isShown = HotspringManager.getInstance().getNameStatus();
    this.lbname.text = isShown ? (this.baseInfo?.nickName ?? "") : "";
    // With names switched off the bubble shrinks to nothing, not just its text.
    this.bubble.setScale(isShown ? 1 : 0);
  }
}
