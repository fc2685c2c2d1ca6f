/*
 * Shows how many arena fights the player has and what one more costs, and sends the request to buy
 * it. setInfo reads all it needs afresh from arenaContestManager and Role, so onLoad can call it
 * directly and also hand it to both messages as their listener.
 */
import { palette } from "@/art/style";
import { changedByTap, type Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { getBuyCost } from "./arena.rules";
import { arenaContestManager } from "./arenaContestManager";

/** Sells more fights for today. */
export class ArenaContestBuyCntNode extends PopLayer {
  lbcurCnt!: Label;
  lbmaxCnt!: Label;
  lbdiamond!: Label;

  override onLoad(): void {
    this.lbmaxCnt.text = `/${tab.Data.GetKeyValue_ConfigTable().ArenaContestDailyFreeCnt}`;
    const { LocalMsg_BuyArenaContestFightCntReq, localMsg_ArenaContestHomeRsp } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_BuyArenaContestFightCntReq, this.setInfo, this);
    Net.listenLoaclMessage(localMsg_ArenaContestHomeRsp, this.setInfo, this);
    this.setInfo();
  }

  setInfo(): void {
    // Without base info both counts are 0, so the view shows no fights and the cost of a first
    // purchase.
    const { availCnt = 0, buyCnt = 0 } = arenaContestManager.getBaseInfo() ?? {};
    this.lbcurCnt.text = availCnt;
    this.lbcurCnt.node.color = availCnt === 0 ? palette.bad : palette.text;
    const cost = getBuyCost(buyCnt);
    this.lbdiamond.text = cost;
    // A cost equal to the diamonds in hand still counts as affordable.
    this.lbdiamond.node.color = cost > Role.Instance.Diamond ? palette.bad : palette.text;
  }

  onBtnBuy(): void {
    // By a second tap, the next fight costs more already.
    changedByTap();
    // At the maximum a tap only shows the tip, and no request goes out.
    if (arenaContestManager.isMaxCnt()) ShowTipsOfCustomString("请使用后继续购买");
    else arenaContestManager.req_BuyArenaContestFightCntReq();
  }
}
