/*
 * Checks how a pet follows its player's hearts in a fight: where it shows, what number stands
 * beside it and when it falls. Each test opens a fight through `open`, pushes the message that
 * creates pets, lets 0.2 seconds run and then looks at the places found by side. The hearts travel
 * as a pair ordered by player tag, while side 0 is the player's own whichever tag that is.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene, Skeleton } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient } from "@/testing/client";
import { fighter, openFight, opponent } from "@/testing/fight";
import { run } from "@/testing/stage";
import { FightMsgManager } from "./FightMsgManager";
import { FightScenePetNode } from "./FightScenePetNode";

beforeAll(prepareClient);
beforeEach(() => connect());

const { localMsg_PetEvent_CreatePet, localMsg_PetEvent_Update_PlayerHp } = LOCAL_MESSAGE;
const pet = (staticId: number, level = 1) => new proto.FightPetData({ staticId, level });

/** The pet of a side, in a fight with these. */
async function open(own: proto.FightPetData | null, type = proto.FightType.PvP, playerTag = 0) {
  const scene = await openFight({ my: fighter({ pet: own }), other: opponent(), type });
  // Set once the fight is open but before a test pushes hearts, since the tag decides which of the
  // pair is the player's own.
  FightMsgManager.Instance.PlayerTag = playerTag;
  const all = runningScene()?.getAllBelow(FightScenePetNode) ?? [];
  const find = (side: number, isBG: number) => {
    const found = all.find((node) => node.side === side && node.isBG === isBG);
    if (!found) throw new Error("The fight has no such place");
    return found;
  };
  return { scene, find };
}

test.each([0, 1])(
  "a pet stands on its player's side and shows the hearts above three, as player %i",
  async (tag) => {
    const { find } = await open(pet(1001, 7), proto.FightType.PvP, tag);
    // The own side has 5 hearts under either tag, so the label reads 5 - 3 = "x2"; reading the
    // wrong entry would give 3, with none above three.
    const hearts = tag === 0 ? [5, 3] : [3, 5];
    Net.pushLoaclMessage(localMsg_PetEvent_CreatePet, hearts);
    await run(0.2);
    const own = find(0, 0);
    expect(own.node.active).toBe(true);
    expect([own.lbCnt.text, own.iconHeart.active, own.lblLevel.text]).toEqual(["x2", true, "7"]);
    // Nor does an empty place show.
    expect([find(1, 0), find(1, 1)].map(({ node }) => node.active)).toEqual([false, false]);
  },
);

test("a pet falls once, with its player's last heart", async () => {
  const { find } = await open(pet(1001));
  Net.pushLoaclMessage(localMsg_PetEvent_CreatePet, [4, 3]);
  await run(0.2);
  const figure = find(0, 0).spineNode.children[0]?.get(Skeleton);
  if (!figure) throw new Error("No pet");
  const played: string[] = [];
  // Bound because the replacement below calls it as a plain function, which would lose `this`.
  const play = figure.play.bind(figure);
  figure.play = (name, loop) => {
    played.push(name);
    return play(name, loop);
  };
  // With tag 0, [4, 0] empties only the opponent's hearts and must leave this pet standing; the
  // first [0, 3] fells it, and the repeat must not play "dead" again.
  for (const hearts of [
    [4, 0],
    [0, 3],
    [0, 3],
  ]) {
    Net.pushLoaclMessage(localMsg_PetEvent_Update_PlayerHp, hearts);
  }
  expect(played).toEqual(["dead"]);
});

test("who shares the hearts sees none at the pet", async () => {
  const { find } = await open(pet(1001), proto.FightType.PvE);
  Net.pushLoaclMessage(localMsg_PetEvent_CreatePet, [5, 5]);
  await run(0.2);
  expect(find(0, 0).heartNode.active).toBe(false);
});
