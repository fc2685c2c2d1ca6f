import type { Label, Node, Prefab } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { setTextTime_2 } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { ChapterFightEndFail } from "./ChapterFightEndFail";

/** A pass that the player has won, and what it has brought. */
export class ChapterFightEndWin extends ChapterFightEndFail {
  passinfo!: Label;
  costTime!: Label;
  awardNode!: Node;
  /** Takes the rewards' place when the pass had been won before. */
  noneLeft!: Node;
  awardprefab!: Prefab<SimpleItem>;

  override setFightEndData(end: proto.Msg_FightEnd, callback: (() => void) | null): void {
    super.setFightEndData(end, callback);
    this.awardNode.destroyAllChildren();
    this.noneLeft.active = end.rewards.length === 0;
    for (const reward of end.rewards) {
      const item = this.awardprefab.instantiate();
      this.awardNode.addChild(item.node);
      item.setView(reward);
    }
  }

  /** Seconds of fighting. */
  setFightInfo(seconds: number): void {
    setTextTime_2(this.costTime, seconds);
    const { ChapterPassId } = FightMsgManager.Instance;
    const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(ChapterPassId);
    this.passinfo.text = pass?.ChapterPassTitle2 ?? "";
  }
}
