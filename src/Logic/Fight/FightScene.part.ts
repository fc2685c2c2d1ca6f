import { addClips, addPart, Clip, type Parts, type Prefab, prefab, Sprite } from "@/engine";
import { align, everywhere } from "@/kit/align";
import { picture } from "@/kit/picture";
import * as banners from "./banners.part";
import { addBoard, addPond, liftOfHalves } from "./board.part";
import { FightPvPRookie } from "./FightPvPRookie";
import type { FightScene } from "./FightScene";
import { addHud } from "./hud.part";
import { addHurt } from "./hurt.part";
import { addPets } from "./pets.part";

/** The opening: the cards and buttons come in from below. The fight begins a little later. */
const opening = new Clip(2.6, {}, { events: { onAnimEvtBeginEffect: 2.2 } });
const fighting = new Clip(0.1, {});

/** The scene of a fight, for each kind of it. */
export function fightScene<C extends FightScene>(type: new () => C): Prefab<Sprite> {
  return prefab(Sprite, {}, (_, root) => {
    align(picture(root, "fight/water", { fit: "tiled" }), everywhere);
    const lift = liftOfHalves();
    addPond(root, lift);
    const { behindActors, ...board } = addBoard(root, lift);
    addPets(behindActors, lift);
    // Its origin is between the halves: what comes over the board stands there.
    addPart<FightScene, Parts<FightScene>>(
      root,
      type,
      { name: "fight", x: 320, y: lift.middle },
      (it, middle) => {
        addClips(middle, { opening, Fighting: fighting });
        middle.add(FightPvPRookie).enabled = false;
        return {
          ...board,
          ...addHud(it, root, behindActors, lift),
          ...addHurt(root, lift),
          touchRoot: root,
          lordSkillBottom: banners.lordSkillTip(middle, -lift.toTray),
          lordSkillTop: banners.lordSkillTip(middle, lift.toTray),
          prefabBossForecast: banners.bossForecast,
          prefabBossWarning: banners.bossWarning,
          prefabBossCoutdown: banners.bossCountdown,
          prefabPlayerInfo: banners.playerInfo,
          prefabFinger: banners.finger,
        };
      },
    );
    return {};
  });
}
