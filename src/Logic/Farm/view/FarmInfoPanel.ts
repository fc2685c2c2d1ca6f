/*
 * Shows the base information of the current farm, which it reads from farmManager instead of being
 * handed it. FarmViewNode drives it: clearFarmInfo empties the labels when the farm changes, and
 * setFarmBaseInfo fills them once the answer is there. Between those calls two local messages
 * refresh single lines, the name and the production bonus.
 */
import { Component, type Label, type Node } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";

/** Names the farm and its owner, and tells how far it has come. */
export class FarmInfoPanel extends Component {
  lbFarmName!: Label;
  lbRoleName!: Label;
  lbFarmLevel!: Label;
  lbExp!: Label;
  /** What the next level takes. */
  lbExp1!: Label;
  /** Can be folded away. */
  midNode!: Node;
  tb_shouqi!: Node;
  lbFarmLikes!: Label;
  lbProductionAddition!: Label;
  lbvisiter!: Label;

  private isOpen = true;

  override onLoad(): void {
    const { LocalMsg_Farm_ChangeName, LocalMsg_Msg_GetFarmSkinInfoRsp } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Farm_ChangeName, this.showName, this);
    Net.listenLoaclMessage(
      LocalMsg_Msg_GetFarmSkinInfoRsp,
      () => {
        // The skin answer may arrive while another farm is shown; that farm's bonus comes from its
        // own base information and must not be overwritten.
        if (farmManager.isSelfFarm()) this.showBonus(farmManager.getProductionAddition());
      },
      this,
    );
  }

  /** Another farm is on its way. */
  clearFarmInfo(): void {
    const { lbFarmName, lbRoleName, lbFarmLevel, lbExp, lbExp1 } = this;
    const { lbFarmLikes, lbProductionAddition, lbvisiter } = this;
    for (const label of [lbFarmName, lbRoleName, lbFarmLevel, lbExp, lbExp1]) label.text = "";
    for (const label of [lbFarmLikes, lbProductionAddition, lbvisiter]) label.text = "";
    this.setOpen(true);
  }

  setFarmBaseInfo(): void {
    // Without information for this farm the labels stay as they are, which is empty after
    // clearFarmInfo.
    const info = farmManager.getFarmBaseInfo(farmManager.getCurFarmer())?.baseInfo;
    if (!info) return;
    this.showName();
    this.lbRoleName.text = info.roleName;
    const levels = tab.Data.FarmLevelExpTableByLevel;
    // Table values count from the very start, while the panel counts within the level. If level 3
    // starts at 100 and level 4 at 250, a farm with 180 shows 80 and /150. At the last level there
    // is no next row, so the second part is left empty.
    const start = levels.getValue(info.farmLevel)?.Exp ?? 0;
    const next = levels.getValue(info.farmLevel + 1);
    this.lbExp.text = info.farmExp - start;
    this.lbExp1.text = next ? `/${next.Exp - start}` : "";
    this.lbFarmLevel.text = next ? info.farmLevel : `${info.farmLevel}（已满级）`;
    this.lbvisiter.text = info.todayVisit;
    this.lbFarmLikes.text = info.totalLikes;
    this.showBonus(info.ProductionAddition);
  }

  private showName(): void {
    this.lbFarmName.text = farmManager.getFarmName(farmManager.getCurFarmer());
  }

  private showBonus(percent: number): void {
    this.lbProductionAddition.text = percent > 0 ? `${percent}%` : "无";
  }

  // --- Folding ---

  onClickInfo(): void {
    this.setOpen(!this.isOpen);
  }

  private setOpen(isOpen: boolean): void {
    this.isOpen = isOpen;
    this.midNode.active = isOpen;
    this.tb_shouqi.angle = isOpen ? 0 : 180;
  }

  /** The owner's name leads to their profile. */
  checkRole(): void {
    if (!farmManager.isSelfFarm()) farmManager.showPlayerInfo(farmManager.getCurFarmer());
  }
}
