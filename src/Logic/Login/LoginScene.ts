import {
  type Button,
  douyin,
  type EditBox,
  easeOut,
  type Label,
  moveTo,
  type Node,
  openWebsite,
  Prefab,
  preload,
  runAction,
  screen,
  storage,
  type Toggle,
  wechat,
} from "@/engine";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { Concurrency } from "@/Logic/Utils/Concurrency";
import { openPopup, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { SensitiveWordsManager } from "@/Logic/Utils/SensitiveWordsManager";
import { PlaySound } from "@/Logic/Utils/Sound";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { LoadTable } from "@/Table/table";
import { tab } from "@/Table/table_gen";
import { operator } from "@/Update/operator";
import { processValues } from "@/Update/processValues";
import { isPublish } from "@/Update/wechat_ver";
import { askAccountGateway, type GatewayReply } from "./accountGateway";
import { GameLogin } from "./GameLogin";
import { LoginData } from "./LoginData";
import { ServerToggle } from "./ServerToggle";

/** Keys of what this device remembers. */
const ACCOUNT = "custom_account";
const SERVER = "custom_server_id";
const AGREED = "loginAgree";

/** Seconds until a login is tried again. */
const TABLES_AGAIN = 5;
const CHANNEL_AGAIN = 5;
const FULL_SERVER_AGAIN = 15;
const NETWORK_AGAIN = 2;

/** The first half of the way in: the account, up to the choice of a game server. */
export class LoginScene extends GameLogin {
  /** They look over the form while it is up. */
  towers!: Node;
  nodeLogin!: Node;
  ebAccount!: EditBox;
  ebPassword!: EditBox;
  serverTglContainer!: Node;
  serverToggle!: Prefab<ServerToggle>;
  btnLogin!: Button;
  lblVersion!: Label;
  nodeRestart!: Node;
  togAgree!: Toggle;

  private sdkLoginDone = false;
  /** The account gateway let the player in; the choice of a server is up. */
  private onLogin = false;
  private repeatLogin = () => {};

  override onLoad(): void {
    const sdk = SdkManager.Instance;
    Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_TarnSDK_lOGIN_Success, this.onTarnLogin, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_TarnSDK_PKG, this.onTarnPackage, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.localMsg_TarnSDK_Logout_Success,
      this.showLoginButton,
      this,
    );
    Concurrency.SetExtremeHighConcurrency();
    // Heroes that the player hasn't seen yet would cover the form.
    GetNewCard.showIDSVec = [];

    const { game_version } = processValues;
    this.lblVersion.text = `ver.${game_version}`;
    this.lblVersion.node.active = game_version !== "";
    this.nodeRestart.active = wechat() !== null || douyin() !== null;
    sdk.initTiktokQueryInWechat();
    for (const node of [this.nodeLogin, this.nodeLoading, this.btnLogin.node]) node.active = false;
    this.serverTglContainer.active = false;
    this.ebAccount.text = storage.get(ACCOUNT) ?? "";
    preload(Prefab, "prefab/Waiting");
    this.listenToServer();
    this.loadTables();
  }

  override start(): void {
    this.togAgree.checked = this.isAgree();
  }

  override onDestroy(): void {
    Concurrency.SetHighConcurrency();
  }

  /** Nothing works without the tables, so a load that fails begins anew; the first to end counts. */
  private loadTables(): void {
    let loaded = false;
    const load = () =>
      LoadTable().then(() => {
        if (loaded || !this.valid) return;
        loaded = true;
        this.unschedule(load);
        this.onTablesLoaded();
      });
    load();
    this.schedule(load, TABLES_AGAIN);
  }

  private onTablesLoaded(): void {
    this.lblLoadingTips.text = tab.Data.GetKeyValue_ConfigTable().LoadingProgress1;
    PlaySound("BGM_Login");
    SensitiveWordsManager.Instance.Init();
    this.showWayIn();
    if (!SdkManager.Instance.hasLogin() && !isPublish) this.listServers();
  }

  // --- The developers' account form ---

  private listServers(): void {
    this.serverTglContainer.active = true;
    const chosen = Number(storage.get(SERVER) || 1);
    for (const row of tab.Data.ServerlistTable) {
      const server = this.serverToggle.instantiate();
      server.serServerData(row);
      this.serverTglContainer.addChild(server.node);
      if (row.ID === chosen) server.setChecked(true);
    }
  }

  getToggledServerID(): number {
    const servers = this.serverTglContainer.getAllBelow(ServerToggle);
    return servers.find((server) => server.isChecked())?.getServerID() ?? 1;
  }

  onLoginBtnClick(): void {
    const account = this.ebAccount.text;
    if (account === "") {
      ShowTips("NeedAccount");
      return;
    }
    // Only developers may leave it out: players' accounts would stand open.
    const password = this.ebPassword.text || (isPublish ? "" : operator.developerPassword);
    if (password === "") {
      ShowTipsOfCustomString("请输入密码");
      return;
    }
    storage.set(ACCOUNT, account);
    if (!isPublish) storage.set(SERVER, String(this.getToggledServerID()));
    this.login(account, password);
  }

  protected override showWayIn(): void {
    this.onLogin = false;
    const hasLogin = SdkManager.Instance.hasLogin();
    this.btnLogin.node.active = hasLogin;
    this.nodeLogin.active = !hasLogin;
    if (!hasLogin) this.moveTowers(Math.min(240, screen.height - 1056));
  }

  private moveTowers(y: number): void {
    runAction(this.towers, easeOut(2, moveTo(0.3, { y })));
  }

  protected override hideWayIn(): void {
    this.nodeLogin.active = false;
    this.btnLogin.node.active = false;
    this.moveTowers(0);
  }

  // --- The channel's own login ---

  onBtnLoginGame(): void {
    this.sdkLoginDone = false;
    this.onSdkLogin();
  }

  onSdkLogin(): void {
    if (this.sdkLoginDone) return;
    SdkManager.Instance.Login((success, code, kind) => {
      // The host was asked twice, and answers late.
      if (this.sdkLoginDone) return;
      if (!success) {
        ShowTips("WechatLoginFailed");
        return;
      }
      this.endSdkLogin();
      this.login(code, kind);
    });
  }

  private endSdkLogin(): void {
    this.unschedule(this.onSdkLogin);
    this.sdkLoginDone = true;
  }

  override retrySdkLogin(interval = CHANNEL_AGAIN): void {
    this.unscheduleAll();
    this.repeatSdkLogin(interval);
    this.onSdkLogin();
  }

  /** Until the channel answers. */
  private repeatSdkLogin(interval = CHANNEL_AGAIN): void {
    this.sdkLoginDone = false;
    this.schedule(this.onSdkLogin, interval);
  }

  TarnloginBack(userID: string, token: string): void {
    // The app was asked twice, and the player is on the way into the game.
    if (this.inLogining) return;
    this.endSdkLogin();
    LoginData.Instance.comtionaccount = String(userID);
    this.login(String(userID), token);
  }

  private onTarnLogin({ userID, token }: { userID: string; token: string }): void {
    this.TarnloginBack(userID, token);
  }

  private onTarnPackage({ pkgValue }: { pkgValue: string }): void {
    LoginData.Instance.pkgValue = pkgValue;
  }

  /** The player has logged out, maybe in the app's own menu, while a login was under way. */
  showLoginButton(): void {
    this.unschedule(this.repeatLogin);
    this.repeatLogin = () => {};
    Waiting.Hide(WaitingTag.Login);
    this.giveBackForm();
  }

  // --- The account gateway ---

  getServerlistTable(): tab.ServerlistTable {
    const { debugSvrUrl, releseSvrUrl } = processValues;
    const published = SdkManager.Instance.IsReview() ? debugSvrUrl : releseSvrUrl;
    const id = isPublish ? published : this.getToggledServerID();
    const row = tab.Data.ServerlistTableByID.getValue(id);
    if (!row) throw new Error(`cannot find serverlist i=${id}`);
    return row;
  }

  getLoginAddress(): string {
    return this.getServerlistTable().Address;
  }

  getLoginName(): string {
    return this.getServerlistTable().Name;
  }

  async login(uid: string, token: string): Promise<void> {
    // A newer login takes the place of one that waits for its next try.
    this.unschedule(this.repeatLogin);
    if (processValues.kick_off) {
      ShowTips("BannedTemporarily");
      return;
    }
    this.repeatLogin = () => this.login(uid, token);
    const attempt = this.repeatLogin;
    const { ID, Address, Name } = this.getServerlistTable();
    const data = LoginData.Instance;
    data.loginServerListID = ID;
    data.loginAddress = Address;
    data.loginName = Name;
    const channel = SdkManager.Instance.getChannelType();
    Waiting.Show(WaitingTag.Login, 0);
    const reply = await askAccountGateway(Address, uid, token, channel);
    if (!this.valid || attempt !== this.repeatLogin) return;
    Waiting.Hide(WaitingTag.Login);
    if (reply === "failed" || reply === "timed out") this.onNoReply(reply);
    else this.onReply(reply);
  }

  private onNoReply(outcome: "failed" | "timed out"): void {
    const repeats = SdkManager.Instance.hasLogin();
    // Whoever has to try again by hand hears of silence, too.
    if (outcome === "failed" || !repeats) ShowTips("LoginConnErr");
    if (!repeats) return;
    this.unscheduleAll();
    this.scheduleOnce(this.repeatLogin, NETWORK_AGAIN);
  }

  private onReply({ ret, data, version = "" }: GatewayReply): void {
    if (ret === 3) this.tryAgainLater();
    else if (ret !== 0 || !data) {
      ShowTips("LoginConnErr");
      // Not at once: the gateway may refuse everybody for a while.
      if (SdkManager.Instance.hasLogin()) this.repeatSdkLogin();
    } else {
      const channels = [SdkManager.Instance.getChannelType(), tab.ChannelType.ChannelType_None];
      const login = LoginData.Instance;
      login.uid = data.uid;
      login.token = data.token;
      login.gatewayAddrs = (data.gateway_addr ?? []).filter((gateway) =>
        channels.includes(gateway.Channel),
      );
      processValues.svr_version = version;
      if (login.gatewayAddrs.length === 0) this.tryAgainLater();
      else {
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowMultipleNode);
        this.hideWayIn();
        this.onLogin = true;
      }
    }
  }

  /** The notice board says why there is no server to play on. */
  private tryAgainLater(): void {
    this.scheduleOnce(this.repeatLogin, FULL_SERVER_AGAIN);
    openPopup("prefab/NoticePopLayer");
  }

  // --- Agreements and notices ---

  isAgree(): boolean {
    return storage.get(AGREED) === "true";
  }

  onAgree(): void {
    storage.set(AGREED, String(this.togAgree.checked));
  }

  /** The publisher's app shows texts of its own. Nobody should agree to what can't be read. */
  onClickTip(): void {
    const app = Native2JsInterface.getInstance();
    if (app.isTarn()) app.showUserDialog();
    else openPopup("prefab/PrivateProtocolUsers");
  }

  onClickYSTip(): void {
    const app = Native2JsInterface.getInstance();
    if (app.isTarn()) app.showAgreementDialog();
    else openPopup("prefab/PrivateProtocol");
  }

  onClickAgeTip(): void {
    openPopup("prefab/RightAgeTipPop");
  }

  onClickBah(): void {
    if (operator.siteAuthority) openWebsite(operator.siteAuthority);
  }

  onDeleteAccount(): void {
    if (!this.onLogin) ShowTipsOfCustomString("未登陆，暂无法注销");
    else if (this.inLogining) ShowTipsOfCustomString("登陆中，暂无法注销");
    else {
      const app = Native2JsInterface.getInstance();
      const logout = () => (app.isTarn() ? app.TarnLogout() : app.TarnLogoutBack());
      ConfirmTips.show("确认要注销账号吗？", logout, undefined, true);
    }
  }
}
