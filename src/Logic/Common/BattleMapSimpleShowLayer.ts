import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Shows a battle map. */
export class BattleMapSimpleShowLayer extends PopLayer {
  setMap(_mapId: number): void {}
}
