/*
 * Builds the scene in which one player defends the lower half, and hands its parts to
 * FightPvEScene_WorldBoss. Water, pond, scenery and board come first, then the callback of addPart
 * adds the interface on top. The scene serves two kinds of fight, so it holds scenery for both,
 * and the component's setBattleMap decides which one is seen.
 */
import { addNode, addPart, type Parts, prefab, Sprite } from "@/engine";
import { picture } from "@/kit";
import { addBoard, addPond, liftOfHalves } from "@/Logic/Fight/board.part";
import { addCardPanels } from "@/Logic/Fight/cardPanels.part";
import { addBanners, addWater, placeOfFight } from "@/Logic/Fight/FightScene.part";
import { addFrame, addWave, addWhiteFlag } from "@/Logic/Fight/hud.part";
import { MIDDLE_LINE, SHORE } from "@/Logic/Fight/paths.rules";
import { addPets } from "@/Logic/Fight/pets.part";
import { FightPvEScene_WorldBoss } from "./FightPvEScene_WorldBoss";
import { addWaveBanner } from "./team.part";

export default prefab(Sprite, {}, (_, root) => {
  const lift = liftOfHalves();
  addWater(root);
  addPond(root, lift);
  // Both pictures stand on the same point by the middle of their lower edge, so swapping them is
  // just a matter of switching one node on and the other off.
  const scenery = { x: 320, y: MIDDLE_LINE + SHORE + lift.other, anchor: [0.5, 0] } as const;
  const pveBGround = picture(root, "WorldBoss/top", scenery);
  const pveChapterBGround = picture(root, "chapter/1/top", scenery);
  const { behindActors, ...board } = addBoard(root, lift);
  // Nobody fights there.
  board.topBgNode.active = false;
  addPets(behindActors, lift);
  addPart<FightPvEScene_WorldBoss, Parts<FightPvEScene_WorldBoss>>(
    root,
    FightPvEScene_WorldBoss,
    placeOfFight(lift),
    (it, middle) => {
      const frame = addFrame(it, root, behindActors, lift);
      frame.topInfo.active = false;
      const strip = addNode(behindActors, { x: 320, y: lift.middle + 20 });
      const wave = addWave(strip);
      const heart = { x: 496, y: 186, width: 44, height: 44 };
      picture(frame.uiNode, "fight/heart_lost", heart);
      // One entry in bottomHearts matches the single heart that the component starts with, and
      // topHearts stays empty, as the upper side shows none.
      return {
        ...board,
        ...frame,
        ...wave,
        pveBGround,
        pveChapterBGround,
        btnSurrender: addWhiteFlag(strip, 118, () => it.Surrender()),
        bottomHearts: [picture(frame.uiNode, "fight/heart", heart).node],
        topHearts: [],
        ...addCardPanels(frame.uiNode, lift),
        ...addWaveBanner(middle),
        ...addBanners(root, middle, lift),
        uiNodeArray: [addNode(frame.uiNode, { active: false }), wave.bossInfoNode],
      };
    },
  );
  return {};
});
