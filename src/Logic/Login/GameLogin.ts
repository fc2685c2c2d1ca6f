import {
  askHost,
  Component,
  errorReporter,
  type Label,
  load,
  type Node,
  Prefab,
  type ProgressBar,
  preloadScene,
  random,
} from "@/engine";
import { Native2JsInterface, TarnUserExtraData } from "@/Logic/Common/account/Native2JsInterface";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { heroIllustrateManager } from "@/Logic/HeroIllustrate/HeroIllustrateManager";
import { openPopup, ShowTips, showForbidAlert, showMainScene } from "@/Logic/Utils/GameUtils";
import { ResManager } from "@/Logic/Utils/ResManager";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { CAEvtName } from "@/Update/Analytics";
import { keepTrying, RETRYING } from "@/Update/keepTrying";
import { isPublish } from "@/Update/wechat_ver";
import { expectAnswer, takeAnswer } from "./expectAnswer";
import { startHeartbeat } from "./heartbeat";
import { LoadingSteps } from "./LoadingSteps";
import { LoginData } from "./LoginData";
import { openConnection, platformCode, sendLoginReq } from "./loginRequest";
import { PreventIndulgeNode } from "./PreventIndulgeNode";
import { reportWechatUser, takeWechatName } from "./wechatName";

const LETTERS = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

/**
 * The second half of the way in: from the chosen game server to the next scene. The first half,
 * up to the choice, is `LoginScene`, which derives from it.
 */
export abstract class GameLogin extends Component {
  nodeLoading!: Node;
  progressBar!: ProgressBar;
  lblPercent!: Label;
  lblLoadingTips!: Label;

  /** "进入游戏" was pressed. */
  protected inLogining = false;
  private hasConnection = false;
  /** Once the role record is there, the next scene comes, whatever happens to the connection. */
  private isLeaving = false;
  private steps: LoadingSteps | null = null;

  /** Settles once the role record has come. Each login has its own; one that ends settles it, too. */
  private syncRolePromise!: Promise<void>;
  private settleRecord = () => {};
  private hasRecord = false;

  /** Shows where a login begins anew: the account form or the channel's button. */
  protected abstract showWayIn(): void;
  protected abstract hideWayIn(): void;
  /** Channel builds log in again by themselves. */
  abstract retrySdkLogin(): void;

  protected listenToServer(): void {
    // Whoever comes back from the game may still be connected.
    Net.Disconnect();
    this.expectRecord();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ToEnterGame, this.connect, this);
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, this.onConnected, this);
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, this.onClosed, this);
    Net.listen(Ptl.LoginRsp, this.onLoginRsp, this);
    Net.listen(Ptl.GetRandomNickNameRsp, this.onNickName, this);
    Net.listen(Ptl.CreatRoleRsp, this.onCreatRoleRsp, this);
    Net.listen(Ptl.SyncRole, this.onSyncRole, this);
  }

  private expectRecord(): void {
    this.hasRecord = false;
    this.syncRolePromise = new Promise((resolve) => {
      this.settleRecord = resolve;
    });
  }

  /** Waits, and answers whether this login still counts: a lost line or a logout ends it. */
  private async lastsUntil(work: Promise<unknown>): Promise<boolean> {
    const login = this.syncRolePromise;
    await work;
    return login === this.syncRolePromise;
  }

  // --- Connection and login ---

  private connect(): void {
    // Whoever had to leave before may be let in now, and hears why if not.
    PreventIndulgeNode.bPreventIndulge = false;
    this.inLogining = true;
    this.hasConnection = true;
    openConnection();
    Waiting.Show(WaitingTag.Login, 0);
  }

  private onConnected(): void {
    SdkManager.Instance.initTiktokQueryInWechat();
    sendLoginReq(LoginData.Instance.recommendRoleID);
  }

  private onClosed(): void {
    if (!this.hasConnection) return;
    this.hasConnection = false;
    if (!PreventIndulgeNode.bPreventIndulge) ShowTips("LoginConnErr");
    // In the next scene the dialog takes over.
    if (this.isLeaving && this.hasRecord) Reconnect.connectionLost = true;
    else this.startOver();
  }

  /** The game login came to nothing: back to where it began. */
  private startOver(): void {
    this.giveBackForm();
    if (SdkManager.Instance.hasLogin()) this.retrySdkLogin();
  }

  /** Who was told why doesn't want to be logged in again at once, as channel builds would do. */
  protected giveBackForm(): void {
    // A refusal may leave the line open; its end is no news.
    this.hasConnection = false;
    Net.Disconnect();
    this.inLogining = false;
    this.isLeaving = false;
    this.settleRecord();
    this.expectRecord();
    this.nodeLoading.active = false;
    this.showWayIn();
  }

  private async onLoginRsp(answer: proto.Msg_LoginRsp): Promise<void> {
    if (!takeAnswer(Ptl.LoginRsp)) return;
    const { ErrorCode } = proto.Msg_LoginRsp;
    Waiting.Hide(WaitingTag.Login);
    SdkManager.Instance.initTiktokQueryInWechat();
    switch (answer.result) {
      case ErrorCode.Succeed:
        startHeartbeat();
        if (SdkManager.Instance.isWechat()) reportWechatUser();
        if (answer.isFighting) this.reconnectFight();
        else this.enterMainScene();
        break;
      case ErrorCode.NoRole:
        LoginData.Instance.isCreatRole = true;
        await this.prepareRole();
        break;
      case ErrorCode.PreventIndulgeTime:
      case ErrorCode.PreventIndulgeSpecialTime:
        PreventIndulgeNode.bPreventIndulge = true;
        openPopup("prefab/PreventIndulgeNode");
        this.giveBackForm();
        break;
      case ErrorCode.Forbid:
        showForbidAlert(answer.forbidEndTime);
        this.giveBackForm();
        break;
      default:
        this.startOver();
    }
  }

  // --- A new role ---

  private async prepareRole(): Promise<void> {
    const sdk = SdkManager.Instance;
    if (sdk.isWechat() && !(await this.lastsUntil(takeWechatName()))) return;
    if (sdk.isWechat() || sdk.isTiKTok()) this.requestRandomNickName();
    else {
      LoginData.Instance.nickName = LoginData.Instance.uid;
      this.onClickAuthentication();
    }
  }

  /** Who has to tell a real name does that first; developers' accounts lend theirs to the role. */
  onClickAuthentication(): void {
    if (SdkManager.Instance.getChannelType() === tab.ChannelType.ChannelType_Tencent_youxuan) {
      openPopup("prefab/RealNameAuthentication");
    } else if (isPublish) this.requestRandomNickName();
    else this.createRole(LoginData.Instance.uid);
  }

  requestRandomNickName(): void {
    Net.request(Ptl.GetRandomNickNameReq);
    expectAnswer(Ptl.GetRandomNickNameRsp);
    Waiting.Show(WaitingTag.Login, 0);
  }

  private onNickName({ nickName }: proto.Msg_GetRandomNickNameRsp): void {
    if (!takeAnswer(Ptl.GetRandomNickNameRsp)) return;
    LoginData.Instance.nickName = nickName;
    this.createRole(nickName);
  }

  createRole(name: string): void {
    this.hideWayIn();
    const { recommendRoleID, wechatNickname, wechatAvatarUrl, clue_token } = LoginData.Instance;
    Net.request(Ptl.CreatRoleReq, {
      name,
      recommendRoleID,
      gender: proto.Gender.Male,
      PlatId: platformCode(),
      wechatNickname,
      wechatAvatarUrl,
      tiktokToken: clue_token,
    });
    expectAnswer(Ptl.CreatRoleRsp);
  }

  private onCreatRoleRsp({ result }: proto.Msg_CreatRoleRsp): void {
    if (!takeAnswer(Ptl.CreatRoleRsp)) return;
    const { ErrorCode } = proto.Msg_CreatRoleRsp;
    switch (result) {
      case ErrorCode.Succeed:
        Waiting.Hide(WaitingTag.Login);
        LoginData.Instance.isCreatRole = true;
        LoginData.Instance.tarn_step = 2;
        SdkManager.Instance.reportTikTok(1);
        SdkManager.Instance.reportTikTok(0);
        startHeartbeat();
        this.enterMainScene();
        break;
      case ErrorCode.InvalidName:
        this.createRole(this.randomString(8));
        break;
      case ErrorCode.DuplicatedName:
        this.createRole(LoginData.Instance.nickName + this.randomString(4));
        break;
      default:
        Waiting.Hide(WaitingTag.Login);
        this.startOver();
    }
  }

  randomString(count: number, letters = LETTERS): string {
    return Array.from({ length: count }, () => letters[Math.floor(random() * letters.length)]).join(
      "",
    );
  }

  // --- The role record ---

  private onSyncRole({ data }: proto.Msg_SyncRole): void {
    takeAnswer(Ptl.SyncRole);
    const sdk = SdkManager.Instance;
    sdk.CheckClientUpdate();
    Role.renew(data);
    const role = Role.Instance;
    heroIllustrateManager.setDefaultOldArr();
    const { loginServerListID: server_id } = LoginData.Instance;
    askHost(() => errorReporter()?.setUser({ rid: role.ID, name: role.Name, server_id }));
    sdk.setMenuShareRid(role.ID);
    sdk.InitAd();
    sdk.Init();
    this.hasRecord = true;
    this.settleRecord();
  }

  // --- On to the next scene ---

  /** Answers whether the record came; the loading panel shows meanwhile. */
  private async beginLoading(): Promise<boolean> {
    this.steps = new LoadingSteps(this.progressBar, this.lblPercent, this.lblLoadingTips);
    this.nodeLoading.active = true;
    this.hideWayIn();
    if (!this.hasRecord) expectAnswer(Ptl.SyncRole);
    return this.lastsUntil(this.syncRolePromise);
  }

  setProgress(overall: number): void {
    this.steps?.show(overall);
  }

  async enterMainScene(): Promise<void> {
    this.isLeaving = true;
    if (!(await this.beginLoading())) return;
    const { guideTrunk } = Role.Instance.RoleData;
    const isNew = guideTrunk === 0 || guideTrunk === GuideStep.Fight_1;
    const scenes = isNew ? ["FightScene", "LoadingScene"] : ["MainScene"];
    const share = isNew ? 0.5 : 1;
    const bridge = Native2JsInterface.getInstance();
    bridge.submitExtendData(TarnUserExtraData.TYPE_DEFINED_EVENT, CAEvtName.LoadRes);
    const loading = this.preLoadScenes(scenes, (progress) => this.setProgress(progress * share));
    if (!(await this.lastsUntil(loading))) return;
    bridge.submitExtendData(TarnUserExtraData.TYPE_ENTER_GAME);
    if (isNew) await this.enterFirstFight();
    else this.enterLobby();
  }

  private async enterFirstFight(): Promise<void> {
    const loader = FightLoader.Instance;
    const resources = loader.getResMap();
    const count = loader.addFightBaseData(resources) + loader.addRookiePvpDeck(resources);
    const loading = loader.loadByResMap(resources, count, (share) =>
      this.setProgress(0.5 + share / 2),
    );
    if (!(await this.lastsUntil(loading))) return;
    ResManager.mergeResTo("LoadingScene");
    loader.StartPvPGuide();
  }

  private enterLobby(): void {
    showMainScene(() => {
      const { id, name, level, createRoleUTC } = Role.Instance.RoleData;
      const { loginGroup, loginName } = LoginData.Instance;
      SdkManager.Instance.reportEnterGame(id, name, level, loginGroup, loginName, createRoleUTC);
    });
  }

  /** The player left in the middle of a fight, which goes on. */
  async reconnectFight(): Promise<void> {
    if (!(await this.beginLoading())) return;
    const scenes = ["MainScene", "LoadingScene"];
    const loading = this.preLoadScenes(scenes, (share) => this.setProgress(share));
    if (!(await this.lastsUntil(loading))) return;
    expectAnswer(Ptl.ReconnetFightRsp);
    const isBack = await FightLoader.Instance.ReconnectPvP();
    takeAnswer(Ptl.ReconnetFightRsp);
    // Another scene is on its way, whose dialog answers a lost line.
    this.isLeaving = true;
    if (!isBack) showMainScene();
  }

  /** One after the other, each until it is there: without it the game can't go on. */
  async preLoadScenes(scenes: readonly string[], progress: (share: number) => void): Promise<void> {
    const tellFailure = () => {
      this.lblLoadingTips.text = RETRYING;
    };
    for (const [k, scene] of scenes.entries()) {
      const report = (done: number, total: number) => progress((k + done / total) / scenes.length);
      await keepTrying(() => preloadScene(scene, report), tellFailure);
    }
    // From the next scene's first moment on, nothing else answers a lost connection.
    await keepTrying(() => load(Prefab, "prefab/Reconnet"), tellFailure);
    await Reconnect.create();
  }
}
