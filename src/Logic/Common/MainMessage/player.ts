import { storage } from "@/engine";
import { Native2JsInterface, TarnUserExtraData } from "@/Logic/Common/Native2JsInterface";
import { Role } from "@/Logic/Common/Role";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { on } from "./handler";

/** What the player has, and how far they are. */
export const playerHandlers = [
  on(Ptl.SyncRoleGold, ({ gold }) => {
    Role.Instance.RoleData.gold = gold;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateGold);
  }),

  on(Ptl.SyncRoleDiamond, ({ diamond }) => {
    Role.Instance.RoleData.diamond = diamond;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_updateDiamond);
  }),

  on(Ptl.SyncRoleExpAndLevel, ({ exp, level }) => {
    const role = Role.Instance.RoleData;
    const isNewLevel = level !== role.level;
    role.exp = exp;
    role.level = level;
    if (isNewLevel) levelChanged();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateRoleExpAndLevel);
  }),

  on(Ptl.GuideSetStepRsp, ({ isTrunk, guideStepID }) => {
    const role = Role.Instance.RoleData;
    // The server has the last word, even if that is an earlier step.
    if (isTrunk) role.guideTrunk = guideStepID;
    else if (!role.guideBranch.includes(guideStepID)) role.guideBranch.push(guideStepID);
  }),
];

function levelChanged(): void {
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateNewLevel);
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_CheckNewFunction);
  const { id, level } = Role.Instance.RoleData;
  const app = Native2JsInterface.getInstance();
  app.setRoleLevel(level);
  app.submitExtendData(TarnUserExtraData.TYPE_LEVEL_UP);
  // By now the player knows the cards; the settings can bring the explanations back.
  if (level === tab.Data.GetKeyValue_ConfigTable().BattleAuxiliaryCloseLevel)
    storage.set(`fight_card_info_key${id}`, "close");
}
