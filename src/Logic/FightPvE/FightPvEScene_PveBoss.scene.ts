/*
 * Builds the node tree for the fight of two players against one boss and hands its parts to
 * FightPvEScene_PveBoss. Scenery, board and pets are laid out first, all placed by one shared
 * lift. Then the callback of addPart builds the interface and returns the nodes and labels that
 * the component works with. Parts that have no role in this fight still get a node, but an
 * inactive one.
 */
import { addNode, addPart, type Parts, prefab, Sprite } from "@/engine";
import { align, everywhere, label, picture } from "@/kit";
import { addBoard, type Grounds, liftOfHalves } from "@/Logic/Fight/board.part";
import { addBanners, placeOfFight } from "@/Logic/Fight/FightScene.part";
import { addFrame, addWhiteFlag } from "@/Logic/Fight/hud.part";
import { otherRaidPath, ownRaidPath } from "@/Logic/Fight/paths.rules";
import { addPets } from "@/Logic/Fight/pets.part";
import { FightPvEScene_PveBoss } from "./FightPvEScene_PveBoss";
import { addFallenSides } from "./fallen.part";
import { addRaidBoss } from "./raidBoss.part";
import { addRewards, addTeamHud, addWaveBanner } from "./team.part";

const grounds: Grounds = {
  top: "Raid/top",
  bottom: "Raid/bottom",
  topCastle: "fight/castle_partner",
  ownPath: ownRaidPath,
  otherPath: otherRaidPath,
};

export default prefab(Sprite, {}, (_, root) => {
  const lift = liftOfHalves(true);
  align(picture(root, "Raid/lava", { fit: "tiled" }), everywhere);
  // The layer behindActors is kept apart, because rock, pets and frame are built on it, while the
  // rest of the board goes to the component.
  const { behindActors, ...board } = addBoard(root, lift, grounds);
  picture(behindActors, "Raid/rock", { x: 76, y: lift.middle - 4 });
  addPets(behindActors, lift);
  addPart<FightPvEScene_PveBoss, Parts<FightPvEScene_PveBoss>>(
    root,
    FightPvEScene_PveBoss,
    placeOfFight(lift),
    (it, middle) => {
      const frame = addFrame(it, root, behindActors, lift);
      const { uiNode, topInfo } = frame;
      const strip = addNode(uiNode, { x: 320, y: lift.middle + 2 });
      const boss = addRaidBoss(strip);
      const heart = { x: 262, width: 34, height: 34 };
      // The full heart in topHearts gets the very same box and is added later, so it covers this
      // one until it is hidden.
      picture(topInfo, "fight/heart_lost", heart);
      // There are no waves here, and only the end brings something.
      const unused = addNode(uiNode, { active: false });
      return {
        ...board,
        ...frame,
        ...boss,
        ...addRewards(unused, 0),
        ...addWaveBanner(unused),
        lblRoundNum: label(unused),
        pveSurrendNode: addWhiteFlag(strip, 268, () => it.PveSurrender()),
        topHearts: [picture(topInfo, "fight/heart", heart).node],
        ...addFallenSides(uiNode, lift),
        ...addTeamHud(it, uiNode, lift),
        ...addBanners(root, middle, lift),
        uiNodeArray: [addNode(uiNode, { active: false }), boss.bossInfoNode],
      };
    },
  );
  return {};
});
