/*
 * Plays a whole exchange of cards between the real client code and a server that runs inside the
 * test. The player asks through the page and its popups and gets a copy; then the other one asks
 * and the player gives. What counts is what arrives at the client: the number of copies, the gold
 * and the text of the list.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { request, requestOf, support } from "../../../../server/alliances/support";
import { newPlayer } from "../../../../server/players/newPlayer";
import { AllianceDataCacheManager } from "../AllianceDataCacheManager";
import { haveAlliancePage } from "./haveAlliancePage.part";

const CARD = 11010;

beforeAll(prepareClient);

async function press(button: Parameters<typeof tap>[0]): Promise<void> {
  tap(button);
  await run(0.5);
}

test("a player asks for a card, gets a copy, and gives one for gold", async () => {
  const server = new ServerInside();
  const { id } = (await server.logIn("asker")).role;
  const { alliances, players } = server.world;
  const alliance = alliances.find("ra19")!;
  const giver = newPlayer("giver", "小红");
  const { role } = giver;
  players.add(giver);
  // Both come into the same alliance, so that each can answer the other's request.
  for (const member of [role.id, id]) alliances.takeIn(alliance, member);
  // The client has to hear of it first, as the page is filled from its cached alliance.
  await run(0.5);
  closePopups();
  const page = haveAlliancePage(runningScene()!, { left: 0, right: 0, top: 0, bottom: 0 });
  page.initData(AllianceDataCacheManager.getInstance().allianceInfo!, true);
  // Longer than the page's second of loading, before which its list has no rows.
  await run(1.1);

  await press("btn_request");
  await press(openedPopup("prefab/AllianceSupportCardPfb")!.layout_own_area.find("node_card_1")!);
  await press("btn_confirm");
  const asked = requestOf(alliance, id)!;
  const copies = () => Role.Instance.RoleItemAtrr.getItemCount(asked.card);
  const before = copies();
  // The giver has no client, so the server's function is called directly.
  support(alliances, alliance, asked, role);
  await run(0.5);
  expect([copies(), textOf(page.list_view.node)]).toEqual([
    before + 1,
    expect.stringContaining(`1/${asked.wanted}`),
  ]);

  request(alliances, alliance, { asker: role.id, card: CARD, wanted: 10 });
  await run(0.5);
  // Read before the tap, since the gift raises it by 20.
  const { Gold } = Role.Instance;
  await press("btn_support");
  expect([Role.Instance.Gold, textOf(page.list_view.node)]).toEqual([
    Gold + 20,
    expect.stringContaining("小红\n请求支援\n1/10"),
  ]);
});
