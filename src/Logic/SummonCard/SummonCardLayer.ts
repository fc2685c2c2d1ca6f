/*
 * Switches between the summon pages and keeps the tabs and their red dots up to date. `show` takes
 * the page asked for from `summonCardManager`, hands it to `turnTo`, and then hides tabs whose
 * function is closed; a click on a tab goes to `turnTo` directly. The dots are fed apart from
 * this, by messages and by the item count.
 */
import { Component, type Node, type Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/ReddotManager";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SummonPageTog, summonCardManager } from "./SummonCardManager";

const { DiamondSummonCard, XingChenSummonCard, NewCardSummonCard, BiochemCard } = SummonPageTog;
const { OpenFunctionName_BiochemicalLottery } = tab.OpenFunctionName;
const { CTI_SummonBiochemical } = proto.ConstItemID;

/** The lobby's page where heroes are summoned: a page for each way, which fills itself when it shows. */
export class SummonCardLayer extends Component {
  bar!: Node;
  /** All three by `SummonPageTog`. */
  toggles!: readonly Toggle[];
  dots!: readonly RedDot[];
  pages!: readonly Node[];

  override onLoad(): void {
    const { LocalMsg_Show_SummonCard_layer, LocalMsg_StarVipSummonCardRed } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Show_SummonCard_layer, this.show, this);
    Net.listenLoaclMessage(
      LocalMsg_StarVipSummonCardRed,
      (isLit) => this.dots[XingChenSummonCard]?.setFlag("stars", isLit),
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.showDots, this);
    this.dots[NewCardSummonCard]?.watch(RedDotType.NewCardSummon_Red);
    summonCardManager.setRed();
    this.showDots();
    this.show();
  }

  /**
   * Reads the wanted page and resets it at once, so a request counts for one showing: after
   * `setPageType(BiochemCard)` the first run turns to page 4, the next to page 0.
   */
  private show(): void {
    const page = summonCardManager.getPageType();
    summonCardManager.setPageType(DiamondSummonCard);
    this.turnTo(page);
    const isOpen = (page: SummonPageTog, open: boolean) => {
      const toggle = this.toggles[page];
      if (toggle) toggle.node.active = open;
    };
    isOpen(XingChenSummonCard, summonCardManager.checkFunctionStarIsOpen());
    isOpen(BiochemCard, checkFunctionIsOpen(OpenFunctionName_BiochemicalLottery));
    // Has to follow the two switches above, since it counts the tabs still active; a bar with a
    // single tab is hidden.
    this.bar.active = this.toggles.filter(({ node }) => node.active).length > 1;
  }

  turnTo(page: SummonPageTog): void {
    // The page is compared first because `checkIsValidity` isn't a plain question: once the time
    // is over it also puts out the red dot and shows a tip, which other tabs must not cause.
    const isOver = page === NewCardSummonCard && !summonCardManager.checkIsValidity();
    const shown = isOver ? DiamondSummonCard : page;
    const toggle = this.toggles[shown];
    if (toggle) toggle.checked = true;
    for (const [i, node] of this.pages.entries()) node.active = i === shown;
  }

  private showDots(): void {
    const samples = Role.Instance.RoleItemAtrr.getItemCount(CTI_SummonBiochemical);
    this.dots[BiochemCard]?.setFlag("samples", samples > 0);
  }
}
