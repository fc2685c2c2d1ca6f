import { type Button, type Node, phoneBinder, type Toggle } from "@/engine";
import { Native2JsInterface } from "@/Logic/Common/account/Native2JsInterface";
import { Role } from "@/Logic/Common/account/Role";
import {
  loadFightCardInfoState,
  loadFightDamgeInfoState,
  loadFightTxtTipsState,
  loadPvpCardInfoState,
  saveFightCardInfoState,
  saveFightDamgeInfo,
  saveFightTxtTips,
  savePvpCardInfoState,
} from "@/Logic/Common/CommonInterface";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { PlaySound, Sound } from "@/Logic/Utils/Sound";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { sendLiveFight } from "./sendLiveFight";

/** The player's settings, with the texts that everybody agrees to. */
export class SettingNode extends PopLayer {
  tog_set!: Toggle;
  fightSettingToggle!: Toggle;
  tog_privacy!: Toggle;
  tog_user!: Toggle;
  tog_zhuxiao!: Toggle;

  spr_di!: Node;
  fightSettingNode!: Node;
  txtNode!: Node;
  usertxtNode!: Node;
  zhuxiaoNode!: Node;
  btn_confirm!: Button;

  music!: Toggle;
  effects!: Toggle;
  pvpCardInfo!: Toggle;
  watchLive!: Toggle;
  cardInfo!: Toggle;
  fightDamage!: Toggle;
  fightTxtTips!: Toggle;

  btnUnbindPhone!: Button;
  /** What the app around the client does for its publisher. */
  publisherButtons!: readonly Button[];

  /** What was switched here and is stored when the pop-up closes: how to store it, and its state. */
  private readonly changes = new Map<(on: boolean) => void, boolean>();

  override start(): void {
    this.music.checked = Sound.Instance.isEnableBGM();
    this.effects.checked = Sound.Instance.isEnableSE();
    this.pvpCardInfo.checked = loadPvpCardInfoState();
    this.watchLive.checked = Role.Instance.RoleData.LiveFight;
    this.cardInfo.checked = loadFightCardInfoState();
    this.showFightSettings();
    this.btnUnbindPhone.node.active = phoneBinder() !== null;
    const hasPublisher = Native2JsInterface.getInstance().isTarn();
    for (const { node } of this.publisherButtons) node.active = hasPublisher;
    this.tog_set.checked = true;
    this.onSelectTog();
  }

  private showFightSettings(): void {
    this.fightDamage.checked = loadFightDamgeInfoState();
    this.fightTxtTips.checked = loadFightTxtTipsState();
  }

  onSelectTog(): void {
    this.spr_di.active = this.tog_set.checked;
    this.fightSettingNode.active = this.fightSettingToggle.checked;
    this.txtNode.active = this.tog_privacy.checked;
    this.usertxtNode.active = this.tog_user.checked;
    this.zhuxiaoNode.active = this.tog_zhuxiao.checked;
    this.btn_confirm.node.active = !this.tog_set.checked && !this.fightSettingToggle.checked;
  }

  // --- Stored at once ---

  onOpenMusic(): void {
    Sound.Instance.EnableBGM(true);
    PlaySound("BGM_Main");
  }

  onCloseMusic(): void {
    Sound.Instance.EnableBGM(false);
  }

  onOpenEffect(): void {
    Sound.Instance.EnableSE(true);
  }

  onCloseEffect(): void {
    Sound.Instance.EnableSE(false);
  }

  onClickOpenPvpCardInfo(): void {
    savePvpCardInfoState(true);
  }

  onClickClosedPvpCardInfo(): void {
    savePvpCardInfoState(false);
  }

  onClickOpenCardInfo(): void {
    saveFightCardInfoState(true);
  }

  onClickClosedCardInfo(): void {
    saveFightCardInfoState(false);
  }

  // --- Stored when the pop-up closes ---

  onClickOpenWatchLive(): void {
    Role.Instance.RoleData.LiveFight = true;
  }

  onClickClosedWatchLive(): void {
    Role.Instance.RoleData.LiveFight = false;
  }

  onFightDamageInfoOn(): void {
    this.changes.set(saveFightDamgeInfo, true);
  }

  onFightDamageInfoClose(): void {
    this.changes.set(saveFightDamgeInfo, false);
  }

  onFightTxtTipsOn(): void {
    this.changes.set(saveFightTxtTips, true);
  }

  onFightTxtTipsClose(): void {
    this.changes.set(saveFightTxtTips, false);
  }

  /** The other pop-up has the same switches: each leaves the other what it changed. */
  async onBtnPerformance(): Promise<void> {
    this.saveChanges();
    const popup = await openPopup("prefab/Setting_Performance");
    popup?.setCloseCallBack(() => this.showFightSettings());
  }

  private saveChanges(): void {
    for (const [save, on] of this.changes) save(on);
    this.changes.clear();
  }

  onCloseBtn(): void {
    if (this.isClosing) return;
    this.saveChanges();
    // A lost line has brought the record anew.
    Role.Instance.RoleData.LiveFight = this.watchLive.checked;
    sendLiveFight();
    this.hide();
  }

  // --- The account ---

  onClickUnbindPhone(): void {
    const unbind = () =>
      SdkManager.Instance.unbindPhone(
        () => {
          ShowTipsOfCustomString("解除绑定手机成功");
          Net.request(Ptl.DoUnBoundPhoneReq);
        },
        () => {},
      );
    ConfirmTips.show("确认要解绑手机吗？", unbind, undefined, true);
  }

  onLogout(): void {
    const logout = () => Native2JsInterface.getInstance().TarnLogout();
    ConfirmTips.show("确认要切换账号吗？", logout, undefined, true);
  }

  onDel(): void {
    const warning =
      "1. 确认后将会删除已创建的游戏账号信息，并会清除游戏内所有的角色数据和道具数据。\n" +
      "2. 点击确认后，账号立即删除，再也无法找回。";
    const deleteAccount = () => Native2JsInterface.getInstance().deleteAccount();
    ConfirmTips.show(warning, deleteAccount, undefined, true);
  }

  onBtnPrivacyAgreement(): void {
    Native2JsInterface.getInstance().showAgreementDialog();
  }

  onBtnUserAgreement(): void {
    Native2JsInterface.getInstance().showUserDialog();
  }
}
