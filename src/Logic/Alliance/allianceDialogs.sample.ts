/*
 * Opens the alliance dialogs with made-up data, one sample for each state worth looking at. Each
 * logs a player in first, then fills the cache where the dialog needs it, and opens the popup
 * last. Popups that take arguments get them through `initData`, once they are open.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";

const name = "星光守望者";

/**
 * The numbers run with the index: the first has icon 3, level 6 and 21 members, the third icon 13,
 * level 4 and 15 members.
 */
const found = () =>
  ["星光守望者", "星光塔楼", "追星星"].map(
    (name, i) =>
      new proto.AllianceSimpleInfo({
        allianceID: `a${i}`,
        name,
        icon: 3 + i * 5,
        level: 6 - i,
        numberOfMember: 21 - 3 * i,
        score: 31200 - 4100 * i,
      }),
  );

/**
 * Role data and cached alliance carry the same ID, `a1`, so that both speak of one alliance.
 */
function belong(): void {
  logIn({ allianceData: new proto.RoleAllianceData({ allianceID: "a1", PostRank: 1 }) });
  const baseInfo = new proto.AllianceBaseInfo({ allianceID: "a1", name });
  AllianceDataCacheManager.getInstance().take(new proto.AllianceInfo({ baseInfo }));
}

export default {
  searching: async () => {
    logIn();
    // Comes before the popup opens, since its rows are read from this list.
    AllianceDataCacheManager.getInstance().setAllianceInfoList(found());
    const search = await openPopup("prefab/SearchAlliancePfb");
    if (!search) return;
    // No request is sent, so text, clear button and rows are brought by hand to where an answer
    // would leave them.
    search.edit_alliance_name.text = "星";
    search.btn_clear.node.active = true;
    search.alliance_list_view.Reload();
  },
  badges: async () => {
    logIn();
    await openPopup("prefab/SelectAllianceIconPopLayer");
  },
  "the price of founding": async () => {
    logIn();
    await openPopup("prefab/CreateAllianceConfirmPopLayer");
  },
  "another application": async () => {
    logIn();
    const question = await openPopup("prefab/JoinAllianceTipPfb");
    question?.initData(new proto.AllianceBaseInfo({ name }));
  },
  "a new name": async () => {
    belong();
    await openPopup("prefab/changeAllianceName");
  },
  promoting: async () => {
    belong();
    const question = await openPopup("prefab/AlliancePromoteConfirmPfb");
    question?.initData(3, "b", "不爱吃香菜的猫");
  },
  expelling: async () => {
    belong();
    const question = await openPopup("prefab/AllianceExpelConfirmPfb");
    question?.initData("b", "不爱吃香菜的猫");
  },
  leaving: async () => {
    belong();
    await openPopup("prefab/ExitAllianceConfirmPopLayer");
  },
  "the new leader": async () => {
    belong();
    await openPopup("prefab/AlliancePositionChange");
  },
} satisfies Samples;
