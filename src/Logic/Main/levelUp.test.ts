/*
 * Plays one level-up from the tap to the result, with client and server talking over a socket. The
 * server has to run before the client is prepared, and the player walks in before the page of the
 * first card in the deck is opened.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { openPopup } from "@/Logic/Utils/GameUtils";
import * as client from "@/start";
import { startServer, waitFor } from "@/testing/server";
import { tap, textOf } from "@/testing/stage";
import { walkIn } from "@/testing/wayIn";

/* Against the real server, over a real socket. */

beforeAll(async () => {
  await startServer();
  await client.prepareClient();
});

test("a new player levels up a hero and sees what it has gained", async () => {
  await walkIn("trainer");
  const [hero] = Role.Instance.getCurrentDeck();
  // Copied as plain numbers, since the role changes when the answer comes.
  const before = { gold: Role.Instance.Gold, exp: Role.Instance.RoleData.exp };
  const detail = await openPopup("prefab/CardDetail", { showAction: false });
  detail?.setCardData(hero!.id, CardNodeState.CARD_NODE_STATE_IN_TEAM);
  tap("btn_uplv");
  // The answer takes an unknown time, so the test waits until both the result and the bottom bar
  // show.
  await waitFor(() => detail?.node_uplv.active && detail.node_bottom.node.active);
  expect(textOf("node_uplv")).toMatch(/升级成功\n黑桃\n1\n2/);
  expect(Role.Instance.getCurrentDeck()[0]).toMatchObject({ level: 2, count: 5 });
  expect(Role.Instance.Gold).toBeLessThan(before.gold);
  expect(Role.Instance.RoleData.exp).toBeGreaterThan(before.exp);
}, 20_000);
