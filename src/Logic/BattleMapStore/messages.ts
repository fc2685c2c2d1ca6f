import { Role } from "@/Logic/Common/account/Role";
import { ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerNewBattleMap } from "./ManagerNewBattleMap";

const Change = proto.Msg_ReplaceBattleMapRsp.ErrorCode;

export default function listen(): void {
  // Ends every check of the season, also the first one of a lobby.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning, () =>
    ManagerNewBattleMap.getInstance().refreshNewBattleMapInfo(),
  );

  Net.listen(Ptl.GetBattleMapRsp, ({ alreadyHoldMaps }) => {
    for (const id of alreadyHoldMaps) ManagerNewBattleMap.getInstance().checkIsNewMap(id);
    // The shop offers the map of the season to those who don't have it.
    const { fightId } = Role.Instance.RoleData.rankData;
    const map = tab.Data.BattleMapTable.find(({ SeasonID }) => SeasonID === fightId);
    if (map && !alreadyHoldMaps.includes(map.ID))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShopBattleMapShop, map.ID);
  });

  Net.listen(Ptl.BuyBattleMapRsp, () =>
    ManagerNewBattleMap.getInstance().refreshNewBattleMapInfo(),
  );

  Net.listen(Ptl.ReplaceBattleMapRsp, ({ result, curUsedMapID }) => {
    if (result === Change.NonBattleMapID) ShowTips("NonBattleMap");
    if (result === Change.BattleMapAlreadyUsed) ShowTips("BattleMapAlreadyUsed");
    if (result !== Change.Succeed) return;
    const { RoleData } = Role.Instance;
    const before = RoleData.usedBattleMapID;
    RoleData.usedBattleMapID = curUsedMapID;
    // It was worn: that makes it no news, even if nobody has asked about it yet.
    ManagerNewBattleMap.getInstance().signMapState(before, false);
    ShowTipsOfCustomString("替换成功！");
  });
}
