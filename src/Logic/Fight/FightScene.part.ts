import {
  addClips,
  addLargePart,
  Clip,
  type Node,
  type NodeOptions,
  type Parts,
  type Prefab,
  prefab,
  Sprite,
} from "@/engine";
import { align, everywhere } from "@/kit/align";
import { picture } from "@/kit/picture";
import { proto } from "@/Protocol/client_protocol";
import * as banners from "./banners.part";
import { addBoard, addPond, type Lift, liftOfHalves } from "./board.part";
import { FightMsgManager } from "./FightMsgManager";
import { FightPvPRookie } from "./FightPvPRookie";
import type { FightScene } from "./FightScene";
import { addHud } from "./hud.part";
import { addHurt } from "./hurt.part";
import { addLastStanding } from "./lastStanding/lastStanding.part";
import { addPets } from "./pets.part";

/** The opening: the cards and buttons come in from below. The fight begins a little later. */
const opening = new Clip(2.6, {}, { events: { onAnimEvtBeginEffect: 2.2 } });
const fighting = new Clip(0.1, {});

const isAmongMany = (): boolean =>
  FightMsgManager.Instance.fightType === proto.FightType.MultiplePvp;

/** The scene of a fight between rivals, for each kind of it. */
export function fightScene<C extends FightScene>(type: new () => C): Prefab<Sprite> {
  return prefab(Sprite, {}, function* (_, root) {
    const lift = liftOfHalves();
    addWater(root);
    addPond(root, lift);
    const { behindActors, ...board } = addBoard(root, lift);
    addPets(behindActors, lift);
    yield;
    const place = placeOfFight(lift);
    yield* addLargePart<FightScene, Parts<FightScene>>(root, type, place, function* (it, middle) {
      middle.add(FightPvPRookie).enabled = false;
      const hud = yield* addHud(it, root, behindActors, lift);
      yield;
      const { groundNode } = board;
      return {
        ...board,
        ...hud,
        ...addBanners(root, middle, lift),
        ...(isAmongMany() && addLastStanding(hud.uiNode, behindActors, groundNode, lift)),
      };
    });
    return {};
  });
}

export const addWater = (root: Node): Sprite =>
  align(picture(root, "fight/water", { fit: "tiled" }), everywhere);

/** Its origin is between the halves: what comes over the board stands there. */
export const placeOfFight = ({ middle }: Lift): NodeOptions => ({
  name: "fight",
  x: 320,
  y: middle,
});

/** What comes over the board for a moment. */
export function addBanners(root: Node, middle: Node, lift: Lift) {
  addClips(middle, { opening, Fighting: fighting });
  return {
    ...addHurt(root, lift),
    touchRoot: root,
    prefabBossForecast: banners.bossForecast,
    prefabBossWarning: banners.bossWarning,
    prefabBossCoutdown: banners.bossCountdown,
    prefabPlayerInfo: banners.playerInfo,
    prefabFinger: banners.finger,
  };
}
