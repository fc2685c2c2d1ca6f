/*
 * Plays the daily draw from the energy boxes. When the begin-animation message arrives, light
 * works out which boxes to light in turn and passes that way to the inherited play, which gets a
 * callback that broadcasts a quality for the boxes to react to. stopAt then leads on to showDraw,
 * and record enters the reward in the manager. Reward messages refresh the draws left, and the end
 * of the gift hides the window.
 */
import type { Sprite } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { HeroDrawWindow } from "./HeroDrawWindow";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { getEnergyBoxRewardQuality, HeroIllustrate_EnergeBoxNumber } from "./HeroIllustrateUtil";

const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } =
  tab.ItemQuality;
const QUALITIES = [ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden];

const ROUNDS = 3;

/** The energy boxes: a draw a day from one of four, until all are empty. */
export class HeroGiftEnergyBoxViewNode extends HeroDrawWindow {
  ylnlh_beijing!: Sprite;
  ylnlh_biaoti!: Sprite;

  protected readonly type = tab.HeroGiftType.HeroGiftType_EnergyBox;
  protected readonly rules = tab.HelpTitleName.HelpTitleName_EnergyBox;
  protected readonly tips = {
    unbought: "HeroGiftType_EnergyBox_unactive",
    noDraw: "HeroGiftType_EnergyBox_lessCount",
    tooQuick: "HeroGiftType_EnergyBox_TouchQuick",
  } as const;

  override onLoad(): void {
    super.onLoad();
    this.qv_LoadDir("HeroIllustrate/energyBox");
    this.ylnlh_beijing.setTexture("HeroIllustrate/energyBox/ylnlh_beijing");
    this.ylnlh_biaoti.setTexture("HeroIllustrate/energyBox/ylnlh_biaoti");
    const {
      LocalMsg_HeroGift_Treasure_Reward,
      LocalMsg_HeroGift_Activity_End,
      LocalMsg_GeroGift_EnergyBox_BeginAni,
    } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_HeroGift_Treasure_Reward, this.setList, this);
    Net.listenLoaclMessage(LocalMsg_HeroGift_Activity_End, this.hide, this);
    Net.listenLoaclMessage(LocalMsg_GeroGift_EnergyBox_BeginAni, this.light, this);
  }

  protected countCards(quality: tab.ItemQuality): number {
    return heroIllustrateManager
      .getCardArrayByQuality(quality)
      .reduce((sum, { RewardCount }) => sum + RewardCount, 0);
  }

  protected setList(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_GeroGift_EnergyBox_SetBoxStatus);
    // Without a gift there is nothing to draw, so the count is 0.
    const gift = heroIllustrateManager.getGiftInfo(this.type);
    this.setDraws(gift ? HeroIllustrate_EnergeBoxNumber(gift) : 0);
  }

  protected request(): void {
    heroIllustrateManager.req_Msg_HeroGiftEnergyBoxRewardReq();
  }

  protected record(rewardId: number): void {
    heroIllustrateManager.updateEnergyBox(rewardId);
  }

  private light(answer: proto.Msg_HeroGiftEnergyBoxRewardRsp): void {
    // Lowers only the number on display; the gift's own list of rewards changes through record.
    this.setDraws(this.draws - 1);
    const open = QUALITIES.filter(
      (quality) => !heroIllustrateManager.getEnergyBoxRewardsEndByQuality(quality),
    );
    // A reward whose quality can't be found counts as golden, which makes the way end on the
    // highest open box.
    const drawn = getEnergyBoxRewardQuality(answer.rewardId) ?? ItemQuality_Golden;
    const last = open.filter((quality) => quality <= drawn);
    // Three full rounds over the open boxes, then a last one that stops at the drawn quality. With
    // all four open and blue drawn, that is 3 × 4 steps plus white and blue: 14 steps, the last on
    // blue. This needs QUALITIES in rising order.
    const way = [...Array.from({ length: ROUNDS }, () => open).flat(), ...last];
    this.play(answer, way, 0.05, (quality) =>
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_GeroGift_EnergyBox_Select, quality),
    );
  }

  protected stopAt(): void {
    // The pause leaves the last lit box in view before the reward is shown.
    this.scheduleOnce(() => this.showDraw(), 0.5);
  }
}
