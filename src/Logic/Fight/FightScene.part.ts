import { addClips, addPart, Clip, type Parts, type Prefab, prefab, Sprite } from "@/engine";
import { hills, sky } from "@/kit/landscape";
import * as banners from "./banners.part";
import { addBoard } from "./board.part";
import { FightPvPRookie } from "./FightPvPRookie";
import type { FightScene } from "./FightScene";
import { addHud } from "./hud.part";

/** The opening: the cards and buttons come in from below. The fight begins a little later. */
const opening = new Clip(2.6, {}, { events: { onAnimEvtBeginEffect: 2.2 } });
const fighting = new Clip(0.1, {});

/** The scene of a fight, for each kind of it. */
export function fightScene<C extends FightScene>(type: new () => C): Prefab<Sprite> {
  return prefab(Sprite, {}, (_, root) => {
    sky(root);
    hills(root);
    const board = addBoard(root);
    // Its origin is mid-screen: what comes over the board stands there.
    addPart<FightScene, Parts<FightScene>>(
      root,
      type,
      { name: "fight", edges: { centerX: 0, centerY: 0 } },
      (it, middle) => {
        addClips(middle, { opening, Fighting: fighting });
        middle.add(FightPvPRookie).enabled = false;
        const hud = addHud(it, root);
        return {
          ...board,
          ...hud,
          touchRoot: root,
          uiNodeArray: [hud.bossInfoNode],
          lordSkillBottom: banners.lordSkillTip(middle, -180),
          lordSkillTop: banners.lordSkillTip(middle, 180),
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
