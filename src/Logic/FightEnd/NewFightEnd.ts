/*
 * Shows the result in two steps: setFightEndData starts sound and animation at once, and after a
 * pause come the names, cups, rewards and the way out. The server's message is kept, as the advert
 * and the statistics need it later. Lost cups can be regained: the click leads to a request, and
 * only the server's answer starts the count back to zero. Leaving is up to the callback that the
 * opener passed in.
 */
import { palette } from "@/art/style";
import type { Button, Label, Node, Prefab, Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkCanWatchAdvert, earnByAdvert } from "@/Logic/Common/CommonInterface";
import { ManagerShareType } from "@/Logic/Common/sharing/ManagerShareType";
import type { ShareBtnModel } from "@/Logic/Common/sharing/ShareBtnModel";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { ShowTips, setTextWithAction } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Sound } from "@/Logic/Utils/Sound";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import type { FightRewardCell } from "./FightRewardCell";
import type { FightShowPlayer } from "./FightShowPlayer";
import {
  befriend,
  leaveToLobby,
  openStatistics,
  playOutcome,
  rememberFirstFight,
  TOURNAMENT_SCORE,
} from "./results";

/**
 * Items and boxes are told apart by these types, not by their ids.
 */
const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;
const RESUME_SCORE = tab.AdvertPosType.AdvertPosType_ResumeSeasonScore;

/** Seconds until who fought, and what it brought, follows the outcome. */
const SUSPENSE = 1;

/** How a fight ended, for those who have just begun. */
export class NewFightEnd extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  end_te_xiao!: Skeleton;
  /** What the player has won, and the button on. Both wait for the outcome. */
  money!: Node;
  bt_disable!: Node;
  lab_cup_count!: Label;
  lbl_sign!: Label;
  nodeCup!: Node;
  cupTips!: Node;
  rewardLayout!: Node;
  pre_money_cell!: Prefab<FightRewardCell>;
  pre_player!: Prefab<FightShowPlayer>;
  node_share_btn!: ShareBtnModel;
  btn_add_friend!: Button;
  btn_fight_data!: Button;
  btn_watch_ad_resume_score!: Button;
  lbl_watch_ad_left_time!: Label;
  lbl_first_watch_ad_tip!: Label;

  /**
   * Both stay null until setFightEndData has run, which is why the handlers below check before
   * they use them.
   */
  private msg_data: proto.Msg_FightEnd | null = null;
  private leave: (() => void) | null = null;

  override onLoad(): void {
    this.nodeCup.on("touch-end", () => this.showCupTips(), this);
    // Listens in the capture phase, so any touch on the screen closes open hints before the
    // touched node reacts. A tap on the cups thus closes their hint at its start and opens it
    // again at its end.
    this.node.on(
      "capture:touch-start",
      () => {
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
        this.cupTips.active = false;
      },
      this,
    );
    // Until the guide is finished, neither adding a friend nor the statistics is offered; fill
    // holds back sharing and the advert by the same test.
    const isExperienced = Role.Instance.IsGuideFinished();
    this.btn_add_friend.node.active = isExperienced;
    this.btn_fight_data.node.active = isExperienced;
    this.node_share_btn.initData(tab.SharedType.SharedType_PVP);
    Net.listen(Ptl.WatchAdResumeSeasonScoreRsp, this.onScoreAnswer, this);
  }

  override onDestroy(): void {
    rememberFirstFight();
  }

  /**
   * StopAll has to come before playOutcome, or it would cut off the sound of the outcome too. The
   * looping animation is queued behind the one that plays once.
   */
  setFightEndData(end: proto.Msg_FightEnd, leave: () => void): void {
    this.msg_data = end;
    this.leave = leave;
    Sound.Instance.StopAll();
    playOutcome(end.isWin);
    this.end_te_xiao.play(end.isWin ? "win" : "lose");
    this.end_te_xiao.queue(end.isWin ? "winloop" : "loseloop", true);
    // Until this runs, the confirm button is hidden, so the outcome can't be skipped with it.
    this.scheduleOnce(() => {
      this.showFighters();
      this.fill(end);
    }, SUSPENSE);
  }

  private showFighters(): void {
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    // The opponent goes to the first place of the animation and the player to the second. A place
    // that the skeleton lacks, or a fighter without data, is passed over without touching the
    // other.
    for (const [place, fighter] of [
      ["text1", otherFightData],
      ["text2", myFightData],
    ] as const) {
      const ribbon = this.end_te_xiao.nodeAt(place);
      if (!ribbon || !fighter) continue;
      const plate = this.pre_player.instantiate();
      ribbon.addChild(plate.node);
      plate.setData(fighter.name, fighter.allianceName, fighter.allianceIcon);
    }
  }

  /**
   * Turns the message into what shows. changeCup is an amount without direction: isWin decides on
   * sign, colour and whether the lobby adds it.
   */
  private fill(end: proto.Msg_FightEnd): void {
    const { isWin, changeCup, watchAdCount, fightType, addLighting } = end;
    const isExperienced = Role.Instance.IsGuideFinished();
    this.bt_disable.active = true;
    this.money.active = true;
    const isShared = ManagerShareType.getInstance().getIsShared(tab.SharedType.SharedType_PVP);
    this.node_share_btn.offer(isExperienced && isWin && !isShared);
    // With 12 cups lost and 1 of 3 adverts watched the button shows; after a win, or a defeat that
    // cost nothing, it doesn't.
    this.btn_watch_ad_resume_score.node.active =
      isExperienced && !isWin && changeCup > 0 && checkCanWatchAdvert(RESUME_SCORE, watchAdCount);
    if (isWin) this.showRewards(end);

    this.lbl_sign.text = isWin ? "+" : "-";
    this.lab_cup_count.text = changeCup;
    // The layout starts both labels in the colour of a gain, so only a defeat has to change them.
    if (!isWin) this.colorCups(palette.bad);
    this.nodeCup.active = changeCup !== 0;
    // After a defeat the lobby gets 0 for both amounts, since there is nothing for it to add.
    leaveToLobby(fightType, isWin ? changeCup : 0, isWin ? addLighting : 0);
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.PvpParticipation);
    this.showWatchedAdverts(watchAdCount);
  }

  private colorCups(color: typeof palette.good | typeof palette.bad): void {
    this.lab_cup_count.node.color = color;
    this.lbl_sign.node.color = color;
  }

  // --- Rewards ---

  private showRewards({ addPeakMatchScore, rewards }: proto.Msg_FightEnd): void {
    // Clears what the row held before, so that filling it again doesn't show rewards twice.
    for (const cell of this.rewardLayout.children) cell.destroy();
    if (addPeakMatchScore > 0) this.addCell(TOURNAMENT_SCORE, addPeakMatchScore);
    for (const reward of rewards) {
      const { rewardType, rewardId, rewardCount } = reward;
      // An item and a box can share an id, so both tables are asked and the type picks the one
      // that counts. A reward whose id is unknown to its table gets no cell.
      const item = tab.Data.ItemTableByID.getValue(rewardId);
      const box = tab.Data.BoxTableByBoxID.getValue(rewardId);
      if (rewardType === RewardType_ItemType && item) {
        this.addCell(item.Icon, rewardCount).setItemInfo(reward);
      } else if (rewardType === RewardType_BoxType && box) {
        // Boxes pass a count of 0, whatever rewardCount says.
        this.addCell(box.ItemIcon, 0).setItemInfo(reward);
      }
    }
  }

  /**
   * Returns the cell so that the caller can attach the reward's details; the tournament score has
   * none and leaves it at that.
   */
  private addCell(icon: string, count: number): FightRewardCell {
    const cell = this.pre_money_cell.instantiate();
    this.rewardLayout.addChild(cell.node);
    cell.setIcon(icon);
    cell.setTxt(String(count));
    return cell;
  }

  // --- Lost cups back for an advert ---

  private showWatchedAdverts(count: number): void {
    // Without a row for this advert the label keeps its text, but the tip is still decided.
    const place = tab.Data.AdvertPosTableByAdvertPos.getValue(RESUME_SCORE);
    if (place) this.lbl_watch_ad_left_time.text = `${count}/${place.EveryDayAdvertCount}`;
    // The explanation is for those who haven't watched one yet; from a count of 1 on it is hidden.
    this.lbl_first_watch_ad_tip.node.active = count <= 0;
  }

  onClickWatchAd(): void {
    // The request goes out only when earnByAdvert calls back, so opening the offer alone earns
    // nothing.
    earnByAdvert(RESUME_SCORE, () => {
      Net.request(Ptl.WatchAdResumeSeasonScoreReq);
    });
  }

  private onScoreAnswer({ result }: proto.Msg_WatchAdResumeSeasonScoreRsp): void {
    const { Succeed, UseUpWatchAd } = proto.Msg_WatchAdResumeSeasonScoreRsp.ErrorCode;
    if (result === UseUpWatchAd) ShowTips("AdvertUseUp");
    const end = this.msg_data;
    // Any answer but success leaves cups and button as they are, so the player can try again.
    if (result !== Succeed || !end) return;
    // Blocks a second request for the same defeat.
    this.btn_watch_ad_resume_score.interactable = false;
    // The kept message still holds the count from before this advert: 1 there shows as 2.
    this.showWatchedAdverts(end.watchAdCount + 1);
    this.scheduleOnce(() => this.giveCupsBack(end), 0.1);
  }

  private giveCupsBack(end: proto.Msg_FightEnd): void {
    this.lbl_sign.node.active = false;
    // Runs for a second from -changeCup up to 0, for example -12 to 0. The separate minus is
    // hidden beforehand, because the running number brings its own.
    setTextWithAction(this.lab_cup_count.node, 0, -end.changeCup, 1, () => {
      this.colorCups(palette.good);
      this.lbl_sign.node.active = true;
      // This is the same object as msg_data, so whoever reads the message from now on finds no
      // lost cups.
      end.changeCup = 0;
    });
  }

  // --- Buttons ---

  showCupTips(): void {
    this.cupTips.active = true;
  }

  onAddFriend(): void {
    befriend(FightMsgManager.Instance.otherFightData);
  }

  onClickOpenDamage(): void {
    if (this.msg_data) openStatistics(this.msg_data, true);
  }

  onClickConfirm(): void {
    this.leave?.();
  }
}
