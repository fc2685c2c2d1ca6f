/*
 * Puts the cooperative fight together from the parts that fights share and the ones for a team.
 * The layers come first, water, pond, board and pets, and then the scene component with its HUD.
 * What the helpers return is merged into the fields of `FightPvEScene`, so their keys must match
 * its names.
 */
import { addNode, addPart, type Parts, prefab, Sprite } from "@/engine";
import { addBoard, addPond, type Grounds, liftOfHalves } from "@/Logic/Fight/board.part";
import { addBanners, addWater, placeOfFight } from "@/Logic/Fight/FightScene.part";
import { addFrame, addWave, addWhiteFlag } from "@/Logic/Fight/hud.part";
import { otherPath, ownPath } from "@/Logic/Fight/paths.rules";
import { addPets } from "@/Logic/Fight/pets.part";
import { FightPvEScene } from "./FightPvEScene";
import { addRewards, addTeamHud, addWaveBanner } from "./team.part";

const grounds: Grounds = {
  top: "cooperation/top",
  bottom: "cooperation/bottom",
  topCastle: "fight/castle_partner",
  ownPath,
  otherPath,
  gate: "fight/chest",
};

export default prefab(Sprite, {}, (_, root) => {
  // Worked out once and handed to all parts that depend on it, so that the halves, the pets and
  // the HUD agree.
  const lift = liftOfHalves();
  addWater(root);
  addPond(root, lift);
  // Taken out of the board because it is a layer to build on here, not one of the fields passed on
  // below.
  const { behindActors, ...board } = addBoard(root, lift, grounds);
  addPets(behindActors, lift);
  addPart<FightPvEScene, Parts<FightPvEScene>>(
    root,
    FightPvEScene,
    placeOfFight(lift),
    (it, middle) => {
      // Comes before the return value, since the team HUD and `uiNodeArray` hang on its `uiNode`.
      const frame = addFrame(it, root, behindActors, lift);
      const strip = addNode(behindActors, { x: 320, y: lift.middle + 20 });
      const wave = addWave(strip);
      // Where two of these share a key, the later one wins, so the order matters. The first node
      // of `uiNodeArray` starts inactive, and as long as it is, `showWaveTips` shows no banner.
      return {
        ...board,
        ...frame,
        ...wave,
        ...addRewards(strip, 234),
        pveSurrendNode: addWhiteFlag(strip, 118, () => it.PveSurrender()),
        topHearts: [],
        ...addTeamHud(it, frame.uiNode, lift),
        ...addWaveBanner(middle),
        ...addBanners(root, middle, lift),
        uiNodeArray: [addNode(frame.uiNode, { active: false }), wave.bossInfoNode],
      };
    },
  );
  // The outer node is a plain sprite with no fields to fill; the scene component sits on the part
  // above.
  return {};
});
