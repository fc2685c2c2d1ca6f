import { beforeAll, expect, test } from "vitest";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";

beforeAll(prepareClient);

test("whoever founds or leaves an alliance unheard isn't asked once more", async () => {
  const server = new ServerInside();
  const player = await server.logIn("unheard");
  const loseAnswer = async (press: () => void) => {
    server.delay = 1;
    press();
    await run(0.5);
    server.cut();
    server.delay = 0;
    await run(1);
    tap("btnReconnect");
    await run(3);
  };
  player.role.rankData.maxScore = 600;
  player.add({ [proto.ConstItemID.CTI_Diamond]: 1000 });
  await run(0.5);
  const form = (await openPopup("prefab/CreateAlliancePfb"))!;
  form.edit_name.text = "失而复得";
  form.edit_instruction.text = "一起守塔";
  await form.onClickCreate();
  await loseAnswer(() => openedPopup("prefab/CreateAllianceConfirmPopLayer")!.onClickCreate());
  expect(server.world.alliances.of(player.role.id)?.name).toBe("失而复得");
  expect([form.valid, openedPopup("prefab/CreateAllianceConfirmPopLayer")]).toEqual([false, null]);

  const question = (await openPopup("prefab/ExitAllianceConfirmPopLayer"))!;
  await loseAnswer(() => question.onClickConfirm());
  expect([server.world.alliances.of(player.role.id), question.valid]).toEqual([null, false]);
});
