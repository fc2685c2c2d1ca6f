import {
  Component,
  keepAcrossScenes,
  MAX_Z_ORDER,
  type Node,
  Prefab,
  runningScene,
} from "@/engine";
import type { BlackTips } from "@/Logic/Common/news/BlackTips";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { GuideController } from "@/Logic/Guide/GuideController";
import { takeAnswer } from "@/Logic/Login/expectAnswer";
import { LoginData } from "@/Logic/Login/LoginData";
import { openConnection, sendLoginReq } from "@/Logic/Login/loginRequest";
import { PreventIndulgeNode } from "@/Logic/Login/PreventIndulgeNode";
import {
  getServerUtcTime,
  nextMidnight,
  returnToLogin,
  ShowTipsOfCustomString,
  sceneOnItsWay,
  showForbidAlert,
  showMainScene,
} from "@/Logic/Utils/GameUtils";
import { LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { ResManager } from "@/Logic/Utils/ResManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { processValues } from "@/Update/processValues";
import { atStart } from "./account";
import { Role } from "./Role";
import { watchLine } from "./watchLine";

const LOGIN_SCENE = "LoginScene";
const FIGHT_SCENES = [
  "FightScene",
  "FightPvEScene",
  "FightPvEScene_WorldBoss",
  "FightPvEScene_PveBoss",
];

/**
 * Outside the login scene, a lost connection ends here: one dialog for the whole process, which
 * connects again when the player wants it and puts them back where they were.
 */
export class Reconnect extends Component {
  nodeConfirm!: Node;
  nodeReconnecting!: Node;
  /** Notices on the scene lie behind the dialog, so it has a column of its own. */
  tips!: BlackTips;

  static _ins: Reconnect | null = null;
  /** The connection went while the login scene was handing over. */
  static connectionLost = false;
  private static loading = false;

  /** Until then all screens know which day it is. */
  private endOfDay = Number.POSITIVE_INFINITY;

  /** Makes the dialog, hidden, on the first call. */
  static async create(): Promise<Reconnect | null> {
    if (!Reconnect._ins && !Reconnect.loading) {
      Reconnect.loading = true;
      const prefab = await LoadResAsync("prefab/Reconnet", Prefab);
      Reconnect.loading = false;
      if (prefab) {
        ResManager.addExtraRef(prefab);
        const { node } = prefab.instantiate();
        node.name = "Reconnect";
        node.zIndex = MAX_Z_ORDER;
        keepAcrossScenes(node);
        node.active = false;
        Reconnect._ins = node.get(Reconnect);
      }
    }
    Reconnect._ins?.takeUpLostConnection();
    return Reconnect._ins;
  }

  override onLoad(): void {
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, this.onConnected, this);
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, this.onClosed, this);
    Net.listen(Ptl.LoginRsp, this.onLoginRsp, this);
    Net.listen(Ptl.SyncRole, this.onSyncRole, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.SceneLoaded, this.onSceneLoaded, this);
    for (const event of [LOCAL_MESSAGE.SceneLoaded, LOCAL_MESSAGE.LocalMsg_NewDay] as const)
      Net.listenLoaclMessage(event, this.noteDay, this);
    this.atEnd(watchLine(() => Net.isConnected && this.isEnable()));
  }

  private noteDay(): void {
    this.endOfDay = nextMidnight();
  }

  override start(): void {
    this.reset();
  }

  override onDestroy(): void {
    Reconnect._ins = null;
  }

  /** The login scene has its own ways. */
  isEnable(): boolean {
    return runningScene()?.name !== LOGIN_SCENE;
  }

  reset(): void {
    this.nodeConfirm.active = true;
    this.nodeReconnecting.active = false;
  }

  onClickReconnet(): void {
    if (this.tellKickedOff() || LoginData.Instance.gatewayAddrs.length === 0) return;
    openConnection();
    this.nodeConfirm.active = false;
    this.nodeReconnecting.active = true;
  }

  onClickCancel(): void {
    this.node.active = false;
    GuideController.Release();
    returnToLogin();
  }

  /** Whoever logged in elsewhere stays out here. */
  private tellKickedOff(): boolean {
    const { kick_off } = processValues;
    if (kick_off) this.tips.AddTips(tab.Data.TipsTableByKey.getValue("BannedTemporarily")!.Value);
    return kick_off;
  }

  /** The line may have broken while the player was on the way to the login. */
  private onSceneLoaded(): void {
    if (this.isEnable()) this.takeUpLostConnection();
    else this.node.active = false;
  }

  private takeUpLostConnection(): void {
    if (!Reconnect.connectionLost || !this.isEnable()) return;
    Reconnect.connectionLost = false;
    this.onClosed();
  }

  private onConnected(): void {
    if (this.isEnable()) sendLoginReq();
  }

  private onClosed(): void {
    if (!this.isEnable()) return;
    if (PreventIndulgeNode.bPreventIndulge) {
      FightMsgManager.Clear();
      returnToLogin();
      return;
    }
    const opens = !this.node.active;
    this.node.active = true;
    this.reset();
    if (opens) this.tellKickedOff();
  }

  private onSyncRole({ data }: proto.Msg_SyncRole): void {
    if (!this.isEnable()) return;
    Role.renew(data);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateGold);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_updateDiamond);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateRoleExpAndLevel);
  }

  private onLoginRsp({ result, isFighting, forbidEndTime }: proto.Msg_LoginRsp): void {
    if (!this.isEnable() || !takeAnswer(Ptl.LoginRsp)) return;
    const { ErrorCode } = proto.Msg_LoginRsp;
    if (result === ErrorCode.Forbid) showForbidAlert(forbidEndTime);
    else if (result !== ErrorCode.Succeed) this.reset();
    else {
      this.node.active = false;
      const isNewDay = getServerUtcTime() >= this.endOfDay;
      this.noteDay();
      if (isFighting) this.returnToFight();
      else this.returnToScene();
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
      // What the player has and looks like has come anew, too.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame);
      // The server tells only those who are there at midnight.
      if (isNewDay) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
    }
  }

  private async returnToFight(): Promise<void> {
    if (!FightInstance || !FIGHT_SCENES.includes(runningScene()?.name ?? "")) {
      if (!(await FightLoader.Instance.ReconnectPvP())) this.returnToScene();
      return;
    }
    if (!(await this.resumeFight())) showMainScene();
  }

  /** Goes on with the fight on the screen; its board is built anew from a snapshot. */
  private async resumeFight(): Promise<boolean> {
    const { Succeed } = proto.CommonErrorCode;
    FightMsgManager.Clear();
    const fight = await FightMsgManager.Instance.reconnectFight();
    if (fight.result !== Succeed) return false;
    const ready = await FightMsgManager.Instance.readyFight(fight.fightInstanceId);
    const scene = FightInstance;
    if (ready.result !== Succeed || !scene) return false;
    // One that still waits to begin asks for the board itself.
    if (scene.isReady) scene.RequestSnapshot();
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FightReady);
    return true;
  }

  /** Without a fight on the server, only scenes that wait for one have to change. */
  private async returnToScene(): Promise<void> {
    // The next one may wait for it, too.
    while (sceneOnItsWay()) await sceneOnItsWay();
    const scene = runningScene()?.name;
    if (scene === "FightScene" && FightInstance?.isPvPRookie()) {
      GuideController.CancelGuide();
      if (FightMsgManager.Instance.fightType === proto.FightType.RookiePvP)
        FightLoader.Instance.StartPvPGuide();
      else showMainScene();
    } else if (scene === "LoadingScene") {
      if (Role.Instance.RoleData.guideTrunk === 0) FightLoader.Instance.StartPvPGuide();
      else showMainScene(() => ShowTipsOfCustomString("连接中断，匹配已取消"));
    } else if (FightInstance && scene && FIGHT_SCENES.includes(scene)) {
      // It ended meanwhile. With the refusal the server tells how.
      if (FightInstance.isReady) FightInstance.RequestSnapshot();
      else showMainScene();
    }
  }
}

atStart(() => Object.assign(Reconnect, { _ins: null, connectionLost: false, loading: false }));
