import type { Label, Toggle } from "@/engine";
import type { TipKey } from "@/generated/tips";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { ShopToggle } from "@/Logic/shop/ShopToggle";
import { getCountById, openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { ChampionNodeScript } from "./bracket/ChampionNodeScript";
import type { OutNodeScript } from "./bracket/OutNodeScript";
import { peakMatchManager } from "./peakMatchManager";
import type { RankNodeScript } from "./ranking/RankNodeScript";
import type { SelectNodeScript } from "./ranking/SelectNodeScript";
import { PeakMatchProgressStep } from "./rounds";

const { InSelect, champion } = PeakMatchProgressStep;

/** The knockout tournament, by its stages. */
export class PeakMatchViewNode extends PopLayer {
  jinbi!: Label;
  toggle_select!: Toggle;
  toggle_out!: Toggle;
  toggle_champion!: Toggle;
  toggle_rank!: Toggle;
  SelectNode!: SelectNodeScript;
  OutNode!: OutNodeScript;
  ChampionNode!: ChampionNodeScript;
  RankNode!: RankNodeScript;

  private chosen: Toggle | null = null;

  override onLoad(): void {
    const isSelecting = peakMatchManager.getMatchStep() === InSelect;
    this.toggle_select.node.active = isSelecting;
    this.toggle_rank.node.active = !isSelecting;
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.showCoins, this);
  }

  override start(): void {
    this.showCoins();
    if (this.toggle_select.node.active) this.choose(this.toggle_select);
    else if (peakMatchManager.getMatchStep() === champion) this.choose(this.toggle_champion);
    else this.choose(this.toggle_out);
    peakMatchManager.checkShowReady();
  }

  private showCoins(): void {
    this.jinbi.text = getCountById(proto.ConstItemID.CTI_PeakMatchCoin);
  }

  // --- Tabs ---

  private get pages() {
    return [
      [this.toggle_select, this.SelectNode],
      [this.toggle_out, this.OutNode],
      [this.toggle_champion, this.ChampionNode],
      [this.toggle_rank, this.RankNode],
    ] as const;
  }

  choose(toggle: Toggle): void {
    const isNew = toggle !== this.chosen && this.isDue(toggle);
    if (isNew) this.chosen = toggle;
    // A tap has marked the tab, be it refused or not.
    for (const [tab, page] of this.pages) {
      const isChosen = tab === this.chosen;
      tab.checked = isChosen;
      tab.interactable = !isChosen;
      page.node.active = isChosen;
      if (isChosen && isNew) page.initView();
    }
  }

  /** Whether the tournament has come to what the tab shows; some tabs say when it will. */
  private isDue(toggle: Toggle): boolean {
    const step = peakMatchManager.getMatchStep();
    if (toggle === this.toggle_select) return step === InSelect;
    if (toggle === this.toggle_champion)
      return step === champion || refuse("PeakMatch_ChampionWrongTime");
    if (step !== InSelect) return true;
    return toggle === this.toggle_out && refuse("PeakMatch_OutWrongTime");
  }

  // --- Buttons ---

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_PeakMatch);
  }

  async onBtnCheckReward(): Promise<void> {
    const rewards = await openPopup("prefab/RankListLikeAwardPopLayer");
    rewards?.setView(tab.Data.PeakMatchRankListEndingRewardTable, 1);
  }

  onBtnBets(): void {
    openPopup("prefab/PeakMatchBetHistoryViewNode");
  }

  /** What the coins are for. */
  onBtnStore(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    lobby()?.showNodeLayer(NodeLayerName.ShopLayer);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, ShopToggle.togPeakMatch);
  }
}

function refuse(tip: TipKey): false {
  ShowTips(tip);
  return false;
}
