/*
 * Sets up sample scenes of the summon pages, the result popup, the times boxes and the cost
 * buttons, keyed by title in the default export. The page helpers write progress, end times and
 * featured heroes straight into the shared managers before the page is shown, so no summon has to
 * be made first. Popups are fed in the same way: the helper opens one and then hands it made-up
 * cards or a table row.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { panel, row } from "@/kit";
import { cardlvManager } from "@/Logic/CardLvGift/CardLvGiftManager";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { LoadNode } from "@/Logic/Utils/GameUtils/resources";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { openLobby, showPage } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { MangHeSummonPage } from "./MangHeSummonPage";
import { SummonPageTog, summonCardManager } from "./SummonCardManager";
import { costlyButton, stoneCounter } from "./summonCosts.part";
import { BIG_BOX, SMALL_BOX } from "./timesBoxes.rules";
import { UnpackRebateCard } from "./UnpackRebateCard";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;
const STONES = { staticId: proto.ConstItemID.CTI_SummonXingshi, count: 36 };

async function page(progress = 0): Promise<void> {
  const player = { items: [STONES], rankData: { score: 100, historyMaxScore: 100 } };
  logIn(player);
  // A box counts as earned from 25 draws times its number: a progress of 57 passes both 25 and 50,
  // while the default of 0 earns none.
  const timesBoxes = [SMALL_BOX, BIG_BOX].filter((box) => progress >= 25 * box);
  Object.assign(summonCardManager, { progress, timesBoxes, todaySummonNum: progress });
  await openLobby(player);
  await showPage(NodeLayerName.SummonCard);
}

/**
 * Shared by the star page and its popup of rates: two heroes at 6 percent each.
 */
const featured = [14010, 14090].map((cardId) => new proto.StarVipCardInfo({ cardId, percent: 6 }));

/** One of the other pages, for a player who can pay there. */
async function turnTo(page: SummonPageTog): Promise<void> {
  const { CTI_BlindBoxVoucher, CTI_ZhaoHuanXingChen } = proto.ConstItemID;
  const coins = [CTI_BlindBoxVoucher, CTI_ZhaoHuanXingChen].map((staticId) => ({
    staticId,
    count: 12,
  }));
  await openLobby({
    items: [STONES, ...coins],
    rankData: { score: 700, historyMaxScore: 700 },
  });
  // One end time, ahead of the server's clock, serves both the new hero's summon and the star
  // summon.
  const endTimestamp = getServerUtcTime() + 250_000;
  cardlvManager.msg = new proto.Msg_CardLvGiftInfoRsp({ TermId: 1 });
  summonCardManager.setNewCardSummon(new proto.Msg_NewCardSummonInfoRsp({ endTimestamp }));
  summonCardManager.data = new proto.Msg_StarVipSummonCardInfoRsp({
    endTimestamp,
    cards: featured,
  });
  // The page type is set before the layer is shown, so that it opens on the wanted page.
  summonCardManager.setPageType(page);
  await showPage(NodeLayerName.SummonCard);
}

async function result(type: proto.SummonCardType, count: number): Promise<void> {
  // Copies fall as quality rises: 8 for quality 0, then 4, 2 and 1.
  const cards = [0, 1, 2, 3].flatMap((quality) =>
    cardsOfSeason(1, quality).map((cardid) => ({ cardid, count: [8, 4, 2, 1][quality] })),
  );
  logIn({ items: [STONES, ...cards.map(({ cardid }) => ({ staticId: cardid }))] });
  // Every card that can be drawn is entered as known, so none of them counts as new in these
  // scenes.
  for (const { cardid } of cards) GetNewCard.hasCardIds.set(cardid, cardid);
  // Steps through the cards by 7 from index 9 and wraps around, which mixes the qualities yet
  // gives the same draw each time. With 20 cards the picks would begin 9, 16, 3.
  const drawn = Array.from(
    { length: count },
    (_, i) => new proto.CardInfo(cards[(7 * i + 9) % cards.length]),
  );
  const popup = await openPopup("prefab/SummonCardDiamondResult", { showAction: false });
  popup?.initCardData(drawn, type, SummonPageTog.DiamondSummonCard);
  // One and ten cards skip ahead at once; a hundred is left to play.
  if (type !== SummonHundred) popup?.onClickSkipButton();
}

async function box(id: number): Promise<void> {
  logIn({ items: [13040, 13000, 14130].map((staticId) => ({ staticId, count: 5 })) });
  const popup = await openPopup("prefab/SummonCardTimesBox", { showAction: false });
  // The id must be in the table, as the `!` checks nothing at run time.
  popup?.initData(tab.Data.SummonTimesBoxTableByID.getValue(id)!);
  // Selects a card right away, so the box shows with a choice made.
  popup?.layout_content.getBelow(UnpackRebateCard)?.onSelectCard();
}

/** Buttons that take diamonds where stones are missing. */
function costs(scene: Node, count: number): void {
  // The stone count decides the scene: 12 cover a single summon and a ten, while 5 cover only the
  // single one, so the button for ten turns to diamonds.
  logIn({ diamond: 950, items: [{ ...STONES, count }] });
  const desk = panel(scene, { x: 320, y: 568, width: 480, height: 300 });
  stoneCounter(desk, { y: 90 });
  const buttons = row(desk, { y: -40, spacing: 20 });
  for (const type of [SummonOne, SummonTen]) costlyButton(buttons, type, () => {});
}

export default {
  "first day": () => page(),
  "boxes are earned": () => page(57),
  "a new hero": () => turnTo(SummonPageTog.NewCardSummonCard),
  "star summons": () => turnTo(SummonPageTog.XingChenSummonCard),
  "star summons' rates": () => {
    // Only the featured heroes are set here; the popup opens without the lobby or the page.
    summonCardManager.data = new proto.Msg_StarVipSummonCardInfoRsp({ cards: featured });
    return openPopup("prefab/StarVipSummonCardDetail", { showAction: false });
  },
  "blind boxes": () => turnTo(SummonPageTog.MangHeSummonCard),
  // Loads the layer without the lobby and passes the page a ready answer, as if the server had
  // just opened a box. The layer joins the scene before the answer is handed over.
  async "a blind box opens"(scene) {
    logIn();
    summonCardManager.setPageType(SummonPageTog.MangHeSummonCard);
    const layer = await LoadNode("prefab/SummonCardLayer");
    if (!layer) return;
    scene.addChild(layer);
    const cards = [new proto.CardInfo({ cardid: 13040, count: 2 })];
    layer.getBelow(MangHeSummonPage)?.onOpened(new proto.Msg_OpenBlindBoxRsp({ cards }));
  },
  "one card": () => result(SummonOne, 1),
  "ten cards": () => result(SummonTen, 10),
  "a hundred cards": () => result(SummonHundred, 100),
  "small box": () => box(SMALL_BOX),
  "big box": () => box(BIG_BOX),
  "costs in stones": (scene) => costs(scene, 12),
  "costs in diamonds": (scene) => costs(scene, 5),
} satisfies Samples;
