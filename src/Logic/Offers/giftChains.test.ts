/*
 * Checks how the window with several gift chains chooses its page: by a tap on a dot, when a chain
 * ends, and when another begins. Each test starts from the same three chains, which arrive as a
 * server answer before the window opens. Later answers change the list under the open window, and
 * the name on the page tells which chain is shown.
 */
import { beforeAll, expect, test } from "vitest";
import { getServerUtcTime, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";

const { Successed } = proto.Msg_GetLimitedTimeGiftRewardRsp.ErrorCode;

beforeAll(prepareClient);

/** Three chains, of which the first ends after ten seconds. */
async function open() {
  emptyScene();
  connect();
  logIn();
  // The ends lie 10, 3610 and 7210 seconds ahead, so within a test's ten seconds only the first
  // chain can run out.
  const kinds = tab.Data.LimitedTimeGiftConditionTableByID.values().slice(0, 3);
  const chains = kinds.map(
    ({ ID: giftType }, i) =>
      new proto.LimitedTimeGiftInfo({ giftType, endTimeUtc: getServerUtcTime() + 10 + 3600 * i }),
  );
  receive(Ptl.GetLimitedTimeGiftDataRsp, { data: chains });
  const pages = (await openPopup("prefab/LimitBagGift", { showAction: false }))!;
  pages.setView();
  return { pages, chains, names: kinds.map(({ Name }) => Name) };
}

test("each chain has its page, which opens by its dot", async () => {
  const { pages, names } = await open();
  const seen: string[] = [];
  // The dots are taken out of order, so the name must follow the dot tapped and not a mere step to
  // the next page.
  for (const dot of [2, 0, 1]) {
    await run(0.5);
    tap(pages.dots[dot]!);
    seen.push(pages.lblName.text);
  }
  expect(seen).toEqual([2, 0, 1].map((i) => names[i]));
});

// A null name means that the window is closed. In the second case the chain shown moves from place
// 1 to place 0 once the first is gone, so a page kept by its number would show the wrong one.
test.each([
  ["shows closes the window, also when others go on", 0, null],
  ["doesn't show leaves the player where they are", 1, 1],
])("the end of a chain that it %s", async (_, page, shown) => {
  const { pages, chains, names } = await open();
  pages.onPage(page);
  await run(10);
  // The lobby's button asks anew when the first one is over.
  receive(Ptl.GetLimitedTimeGiftDataRsp, { data: chains.slice(1) });
  await run(0.5);
  const name = openedPopup("prefab/LimitBagGift")?.lblName.text ?? null;
  expect(name).toBe(shown === null ? null : names[shown]);
});

test("whoever takes a gift stays with its chain, though one that ends sooner has begun", async () => {
  const { pages, chains, names } = await open();
  pages.onPage(1);
  const [first, giftStatus] = chains;
  // The copy keeps the first chain's end, ten seconds ahead, and so ends well before the one on
  // the page. Only its type differs, which makes it a chain of its own.
  const newGift = new proto.LimitedTimeGiftInfo({ ...first, giftType: 99 });
  receive(Ptl.NewLimitedTimeGiftRewardPush, { newGift });
  // A gift with a successor is chosen, so the chain isn't over with this one.
  const giftId = tab.Data.LimitedTimeGiftTable.find(({ Next }) => Next > 0)!.ID;
  receive(Ptl.GetLimitedTimeGiftRewardRsp, { result: Successed, giftId, giftStatus });
  expect(pages.lblName.text).toBe(names[1]);
});
