/*
 * Connects the server's answers about the season pass to the client's state and popups. Answers
 * with the whole record replace the stored one through storePass, while claims and bought levels
 * alter it in place through changePass. Both ways end in the same local message, by which the
 * views know to redraw.
 */
import { Role } from "@/Logic/Common/account/Role";
import { GuideController } from "@/Logic/Guide/GuideController";
import { lobby } from "@/Logic/Main/lobby";
import { openPopup, popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { bossboxmanager } from "./BossBoxManager";
import { ManagerDoubleEnergy } from "./ManagerDoubleEnergy";
import { storePass } from "./seasonPass";

const { Succeed } = proto.CommonErrorCode;

export default function listen(): void {
  Net.listen(Ptl.BossBoxInfoRsp, (record) => {
    storePass(record);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateMainsceneBossBox);
  });

  Net.listen(Ptl.BossBoxGetLvRewardRsp, ({ result, reward, boxId, vipBoxId }) => {
    if (result !== Succeed) return;
    popRewardLayer_Ex(reward, undefined, false, true);
    // The answer names table rows, but the record keeps levels, hence levelsOfRows. Without these
    // entries waitingLevels would go on offering what was just claimed.
    changePass((record) => {
      record.getNormalRewardLv.push(...levelsOfRows(boxId));
      record.getPassCheckRewardLv.push(...levelsOfRows(vipBoxId));
    });
  });

  Net.listen(Ptl.OpenPassOptionalBoxRsp, ({ rewards }) => {
    // An empty list means that nothing was handed out: no popup and no new request.
    if (rewards.length === 0) return;
    popRewardLayer_Ex(rewards);
    Net.request(Ptl.BossBoxInfoReq);
  });

  Net.listen(Ptl.BossBoxUnlockLvRsp, ({ result, lv }) => {
    if (result !== Succeed) return;
    changePass((record) => {
      record.lv = lv;
    });
  });

  Net.listen(Ptl.SearchDoubleEnergyInfoRsp, ({ startUTC, overUTC }) =>
    ManagerDoubleEnergy.getInstance().setData(startUTC, overUTC),
  );

  Net.listen(Ptl.BuyDemonPassRsp, () => {
    // The purchase is noted in Role before the popup and the messages, whose receivers may ask
    // whether the pass is owned.
    Role.Instance.setBuyevilData();
    ShowTips("AleadyBugEvilPass");
    // A payment may take as long as it takes to begin a fight, or a lesson.
    if (lobby() && !GuideController.isGuiding()) openPopup("prefab/BossBoxLayer");
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.JumpToBossBox);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_OnBuyEvilPass);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
    Net.request(Ptl.BossBoxInfoReq);
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Check_AutoPop_EvilPassBuy, () =>
    bossboxmanager.checkAutoPopEvilPass(),
  );
}

/**
 * Without a record there is nothing to alter, and no message goes out. Otherwise the change comes
 * first, so that listeners read the new state.
 */
function changePass(change: (record: proto.Msg_BossBoxInfoRsp) => void): void {
  const { bossBoxData: record } = Role.Instance;
  if (!record) return;
  change(record);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateMainsceneBossBox);
}

/**
 * An id without a row adds nothing, because flatMap drops the empty list. Level 0 is kept, since
 * ?? passes over only null and undefined.
 */
const levelsOfRows = (ids: readonly number[]): number[] =>
  ids.flatMap((id) => tab.Data.BossBoxTableByID.getValue(id)?.BossBoxLv ?? []);
