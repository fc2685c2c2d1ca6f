/*
 * Opens a sample fight with a pet on either side, and a second one that takes the same scene and
 * plays the hurt effect for both sides.
 */
import { proto } from "@/Protocol/client_protocol";
import { fighter, openFight, opponent } from "@/testing/fight";

/**
 * Changes the given side and hands back the same object, so it can wrap a call in place.
 */
const withPet = (side: proto.FightData, staticId: number, level: number) => {
  side.pet = new proto.FightPetData({ staticId, level });
  return side;
};

/** A pet on either side, and hearts beyond the usual ones. */
async function both() {
  const scene = await openFight({
    my: withPet(fighter({ usedBattleMapID: 2 }), 1001, 7),
    other: withPet(opponent(), 1006, 10),
  });
  scene.showUI();
  scene.setPlayerHp(0, 5);
  scene.setPlayerHp(1, 4);
  return scene;
}

export default {
  both,
  hurt: async () => {
    const scene = await both();
    for (const tag of [0, 1]) scene.playHurt(tag, true);
  },
};
