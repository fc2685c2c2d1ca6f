/*
 * Runs the tournament popup: it decides which tabs can be seen and opened at the current step, and
 * makes their pages on demand. A timer set in `start` repeats `showStage`, which switches tabs
 * when the selection begins or ends; taps come in through `choose`. Both ways go through `isDue`
 * and end in `showPage`, which keeps the pages it has made and shows one of them. The remaining
 * handlers open other popups or lead to the shop.
 */
import type { Label, Node, Prefab, Toggle } from "@/engine";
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

type Page = SelectNodeScript | OutNodeScript | ChampionNodeScript | RankNodeScript;

/** The knockout tournament, by its stages. */
export class PeakMatchViewNode extends PopLayer {
  jinbi!: Label;
  toggle_select!: Toggle;
  toggle_out!: Toggle;
  toggle_champion!: Toggle;
  toggle_rank!: Toggle;
  /** The tabs' pages are made once they are chosen. */
  SelectNode!: Prefab<SelectNodeScript>;
  OutNode!: Prefab<OutNodeScript>;
  ChampionNode!: Prefab<ChampionNodeScript>;
  RankNode!: Prefab<RankNodeScript>;
  /** Holds the open tab's page. */
  pageNode!: Node;

  /**
   * Pages made so far, by their tab. A page stays here when another tab is chosen, so a template
   * is instantiated once for each tab.
   */
  private readonly pages = new Map<Toggle, Page>();
  /**
   * Null until the first accepted choice, which `showStage` takes as the sign to set up the tabs
   * even if they already fit the step.
   */
  private chosen: Toggle | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.showCoins, this);
  }

  override start(): void {
    this.showCoins();
    this.showStage();
    this.schedule(this.showStage, 1);
    peakMatchManager.callAgain();
  }

  /** The selection may end while the player looks at it. */
  private readonly showStage = (): void => {
    const step = peakMatchManager.getMatchStep();
    const isSelecting = step === InSelect;
    // While step and tabs agree nothing is done, so the timer doesn't pull the player away from a
    // tab they chose. The move from the knockout to the finals changes nothing either, as both lie
    // outside the selection.
    if (this.chosen && isSelecting === this.toggle_select.node.active) return;
    this.toggle_select.node.active = isSelecting;
    this.toggle_rank.node.active = !isSelecting;
    if (isSelecting) this.choose(this.toggle_select);
    else this.choose(step === champion ? this.toggle_champion : this.toggle_out);
  };

  private showCoins(): void {
    this.jinbi.text = getCountById(proto.ConstItemID.CTI_PeakMatchCoin);
  }

  // --- Tabs ---

  choose(toggle: Toggle): void {
    // The order of the two tests matters: `isDue` may show a tip, which must not happen for the
    // tab that is already open.
    const isNew = toggle !== this.chosen && this.isDue(toggle);
    if (isNew) this.chosen = toggle;
    // A tap has marked the tab, be it refused or not.
    for (const tab of this.tabs) {
      // After a refusal this puts the mark back on the open tab, which is also locked against a
      // second tap.
      tab.checked = tab === this.chosen;
      tab.interactable = !tab.checked;
    }
    if (isNew) this.showPage(toggle);
  }

  private get tabs(): readonly Toggle[] {
    return [this.toggle_select, this.toggle_out, this.toggle_champion, this.toggle_rank];
  }

  private showPage(toggle: Toggle): void {
    // Tab and template are matched by index, so this order must be that of `tabs`:
    // `toggle_champion` is third there and takes `ChampionNode`, third here.
    const templates = [this.SelectNode, this.OutNode, this.ChampionNode, this.RankNode];
    const page = this.pages.get(toggle) ?? templates[this.tabs.indexOf(toggle)]?.instantiate();
    if (!page) return;
    this.pages.set(toggle, page);
    // A page taken from `pages` already has its parent; a new one is added here.
    if (!page.node.parent) this.pageNode.addChild(page.node);
    for (const other of this.pages.values()) other.node.active = other === page;
    page.initView();
  }

  /** Whether the tournament has come to what the tab shows; some tabs say when it will. */
  private isDue(toggle: Toggle): boolean {
    // During the selection a tap on the knockout or the finals gives a tip, while the ranking is
    // turned down silently. During the knockout both the knockout and the ranking open, and the
    // finals still give their tip.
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
    // Without a popup from `openPopup` there is nothing to fill, and the call is skipped.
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

/**
 * The fixed result `false` lets `isDue` show a tip and turn the tab down in one expression.
 */
function refuse(tip: TipKey): false {
  ShowTips(tip);
  return false;
}
