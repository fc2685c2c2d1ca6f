import { beforeAll, expect, test } from "vitest";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";

beforeAll(prepareClient);

test("each chain has its page, which opens by its dot", async () => {
  emptyScene();
  connect();
  logIn();
  const kinds = tab.Data.LimitedTimeGiftConditionTableByID.values().slice(0, 3);
  const endTimeUtc = getServerUtcTime() + 3600;
  receive(Ptl.GetLimitedTimeGiftDataRsp, {
    data: kinds.map(({ ID: giftType }) => new proto.LimitedTimeGiftInfo({ giftType, endTimeUtc })),
  });
  const pages = (await openPopup("prefab/LimitBagGift", { showAction: false }))!;
  pages.setView();
  const names: string[] = [];
  for (const dot of [2, 0, 1]) {
    await run(0.5);
    tap(pages.dots[dot]!);
    names.push(pages.lblName.text);
  }
  expect(names).toEqual([2, 0, 1].map((i) => kinds[i]!.Name));
});
