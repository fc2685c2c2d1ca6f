/*
 * Shows one gateway as a row of the picker and reports a tap on it. The list passes the gateway to
 * `UpdateContent`, which rewrites every label and mark, so nothing stays from a gateway shown
 * before. A tap sends the gateway as a local message, which MultipleNode takes as the choice and
 * the picker as its cue to close.
 */
import type { Label, Node } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { getClientUtcTime, getTimeText } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type Gateway, LoginData } from "./LoginData";

/** One game server in the picker. */
export class LoginSelectServerItem extends InfiniteCell<Gateway> {
  lbserverName!: Label;
  roleNode!: Node;
  lbroleName!: Label;
  lblv!: Label;
  lbnoRole!: Label;
  timeNode!: Node;
  lbtime!: Label;
  xuanfu_zuijin!: Node;
  xuanfu_xin!: Node;
  xuanfu_wo!: Node;

  private gateway: Gateway | null = null;

  override UpdateContent(gateway: Gateway): void {
    this.setInfo(gateway);
  }

  setInfo(gateway: Gateway): void {
    const { name, lv, role_name, time, tag, SvcGroup } = gateway;
    this.gateway = gateway;
    this.lbserverName.text = name;
    this.roleNode.active = lv > 0;
    this.lbnoRole.node.active = lv <= 0;
    this.lbroleName.text = role_name;
    this.lblv.text = `Lv.${lv}`;
    // A time of 0 would give an age counted from the epoch, so the text is hidden then.
    this.timeNode.active = time > 0;
    // The device's clock may be behind.
    this.lbtime.text = `(${getTimeText(Math.max(0, getClientUtcTime() - time))}前登陆)`;
    this.xuanfu_zuijin.active = tag === tab.ServerFlag.ServerFlag_Last;
    this.xuanfu_xin.active = tag === tab.ServerFlag.ServerFlag_New;
    // `SvcGroup` may be a number, while MultipleNode stores the choice as a string; without the
    // conversion 2 would not match "2".
    this.xuanfu_wo.active = String(SvcGroup) === LoginData.Instance.curSelectGroup;
  }

  onClickItem(): void {
    if (this.gateway)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_MultipleNode_Select, this.gateway);
  }
}
