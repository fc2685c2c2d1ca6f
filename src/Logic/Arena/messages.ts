/*
 * Takes the server's answers about the arena and passes them on within the client. A handler
 * checks the result, stores what has to last in `arenaContestManager` or `Role`, and then sends a
 * local message for the screens. Storing comes before that message, so that whoever hears it reads
 * the new state. The manager is replaced with each account, but the import follows it, so handlers
 * registered once work with the current one.
 */
import { Role } from "@/Logic/Common/account/Role";
import { openPopup, popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { arenaContestManager } from "./arenaContestManager";

const { Succeed, Failed } = proto.CommonErrorCode;
/**
 * This answer and the next have codes of their own, which tell a closed arena (`OutTime`) from a
 * plain failure.
 */
const Bought = proto.Msg_BuyArenaContestFightCntRsp.ErrorCode;
const Listed = proto.Msg_ArenaContestGetFightListRsp.ErrorCode;

const CLOSED = "不在战斗时间段内";

export default function listen(): void {
  Net.listen(Ptl.ArenaContestHomeRsp, (info) => {
    // A failure passes without a tip, and the info from before stays in use.
    if (info.result !== Succeed) return;
    arenaContestManager.setBaseInfo(info);
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ArenaContestHomeRsp);
  });

  Net.listen(Ptl.ArenaContestHomeListRsp, ({ result, list, refreshTime, showRefreshTip }) => {
    const info = arenaContestManager.getBaseInfo();
    if (result !== Succeed) ShowTipsOfCustomString("刷新失败");
    // New opponents can only be put into info that is there already; before the first home answer
    // they are dropped.
    if (result !== Succeed || !info) return;
    // Changes the object that the manager holds, so fields such as `availCnt` stay as they were.
    // `refreshTime` is what the player's next wish for new opponents is measured against.
    Object.assign(info, { list, refreshTime });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContestHomeListRsp);
    if (showRefreshTip) ShowTipsOfCustomString("更换成功");
  });

  Net.listen(Ptl.ArenaContestNoticeRefresh, () => {
    // The answer is still to come when the local message goes out; the new info is announced later
    // by `localMsg_ArenaContestHomeRsp`.
    arenaContestManager.req_ArenaContestHomeReq();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContest_ArenaContestNoticeRefresh);
  });

  Net.listen(Ptl.ArenaContestNoticeRankDown, () => arenaContestManager.setLogRed(true));

  // What was bought as the connection broke may have been paid all the same.
  for (const event of [LOCAL_MESSAGE.LocalMsg_Reconnect, LOCAL_MESSAGE.LocalMsg_NewDay])
    Net.listenLoaclMessage(event, () => {
      // Needed for the shop: the home request checks this by itself, the shop request doesn't.
      if (!arenaContestManager.functionIsOpen()) return;
      arenaContestManager.req_ArenaContestHomeReq();
      arenaContestManager.req_Msg_ArenaContestShopInfoReq();
    });

  // --- Defence and attack ---

  Net.listen(Ptl.ChangeDefendDecksRsp, ({ result, deckData, lordData }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("上阵失败");
      return;
    }
    // `getDefends` reads these two, so from here on the attack button no longer asks for a
    // defence.
    Object.assign(Role.Instance.RoleData, { defendDeckData: deckData, defendLordData: lordData });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeDefendDecksRsp);
    ShowTipsOfCustomString("上阵成功");
  });

  Net.listen(Ptl.ArenaContestGetFightListRsp, async (answer) => {
    const { result, refresh } = answer;
    if (result === Listed.Failed) ShowTipsOfCustomString("获取挑战信息失败");
    else if (result === Listed.OutTime) ShowTipsOfCustomString(CLOSED);
    if (result !== Listed.Succeed) return;
    // With `false` the request skips both the waiting time and the tip, as the player didn't ask
    // for new opponents here.
    if (refresh) arenaContestManager.req_ArenaContestHomeListReq(false);
    (await openPopup("prefab/ArenaContestFightListNode"))?.setView(answer);
  });

  Net.listen(Ptl.BuyArenaContestFightCntRsp, ({ result, availCnt, buyCnt }) => {
    const info = arenaContestManager.getBaseInfo();
    if (result === Bought.Failed) ShowTipsOfCustomString("购买失败");
    else if (result === Bought.OutTime) ShowTipsOfCustomString(CLOSED);
    if (result !== Bought.Succeed || !info) return;
    // `buyCnt` sets the price of the next purchase, and `availCnt` decides whether an attack goes
    // ahead or offers to buy fights.
    Object.assign(info, { availCnt, buyCnt });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_BuyArenaContestFightCntReq);
  });

  // --- Log and ranking ---

  Net.listen(Ptl.ArenaContestFightLogRsp, (answer) => {
    if (answer.result !== Succeed) {
      ShowTipsOfCustomString("挑战记录请求失败");
      return;
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContestFightLogRsp, answer);
    // Lit by `ArenaContestNoticeRankDown`, the dot goes out only once the log has really arrived;
    // a failed request leaves it on.
    arenaContestManager.setLogRed(false);
  });

  Net.listen(Ptl.ArenaContestRankRsp, (answer) => {
    if (answer.result !== Succeed) ShowTipsOfCustomString("排行信息请求失败");
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContestRankRsp, answer);
  });

  // --- Shop ---

  Net.listen(Ptl.ArenaContestShopInfoRsp, (answer) => {
    if (answer.result === Failed) ShowTipsOfCustomString("商城信息错误");
    if (answer.result !== Succeed) return;
    arenaContestManager.setGoods(answer.list);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContest_ShopInfo_Back, answer);
  });

  Net.listen(Ptl.BuyArenaContestShopRsp, (answer) => {
    if (answer.result === Failed) ShowTipsOfCustomString("购买失败");
    if (answer.result !== Succeed) return;
    popRewardLayer_Ex(answer.rewards);
    // Before the local message, so that screens find the new count. If a free good goes from 0 of
    // 1 to 1 of 1, this also puts out the shop's red dot.
    arenaContestManager.countPurchase(answer);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContest_Shop_BuySuccess);
  });
}
