/*
 * Puts the wardrobe, the list of titles and the badges on the stage in chosen states, as samples
 * for development. The samples of the wardrobe start from openWardrobe, and those of its titles go
 * on from openTitles. Both lend the badges and log a player in before the popup opens.
 */
import type { Samples } from "@/dev/samples";
import { runningScene, Toggle } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { lendTitleBadges } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import type { Individualize } from "./Individualize";
import badge from "./TitleItemPrefab.layout";

const titles = [101, 102, 103, 201, 202, 301, 402];

async function openWardrobe(): Promise<Individualize> {
  lendTitleBadges();
  logIn({
    titleID: 102,
    rankData: { fightId: 1 },
    items: [14050, 13040, 301, 302, 304].map((staticId) => ({ staticId })),
  });
  const wardrobe = await openPopup("prefab/Individualize", { showAction: false });
  wardrobe!.setSelfTitle(102);
  return wardrobe!;
}

async function openTitles(): Promise<Individualize> {
  const wardrobe = await openWardrobe();
  // The toggle is checked by code and its click handler called right after, so that the toggle and
  // the page shown agree.
  wardrobe.node.find("togTitles")!.get(Toggle)!.checked = true;
  wardrobe.onClickTitleToggle();
  // The list arrives in the form of a server's answer, so the sample needs no server.
  wardrobe.setTitleView(new proto.Msg_GetRoleTitleRsp({ titles }));
  return wardrobe;
}

export default {
  heads: openWardrobe,
  async frames() {
    const wardrobe = await openWardrobe();
    wardrobe.node.find("togFrames")!.get(Toggle)!.checked = true;
    wardrobe.onClickFrame();
  },
  titles: openTitles,
  async "title of a season"() {
    const wardrobe = await openTitles();
    wardrobe.selectCurTitle(402);
  },
  async "titles won by activities"() {
    const wardrobe = await openTitles();
    wardrobe.node.find("togActivities")!.get(Toggle)!.checked = true;
    wardrobe.onClickActTitle();
  },
  async "another player's"() {
    lendTitleBadges();
    logIn();
    const list = await openPopup("prefab/SelectTitle", { showAction: false });
    list?.setView(titles, 402, true);
  },
  "every badge, the last in grey"() {
    for (const [i, title] of tab.Data.TitleTable.entries()) {
      const item = badge.instantiate();
      runningScene()!.addChild(item.node);
      // Four badges stand in a row: for i = 5, x is 120 + 1 * 160 = 280 and y is 1100 - 1 * 70 =
      // 1030.
      item.node.setPosition(120 + (i % 4) * 160, 1100 - Math.floor(i / 4) * 70);
      item.setInfo(title);
      item.setGrayState(i + 1 === tab.Data.TitleTable.length);
    }
  },
} satisfies Samples;
