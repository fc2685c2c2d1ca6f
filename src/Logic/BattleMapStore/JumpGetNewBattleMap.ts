import { ofAccount } from "@/Logic/Common/account/account";
import { openPopup } from "@/Logic/Utils/GameUtils";

type Jump = (argument: number) => void;

/** Ways to pages where battle maps can be won, by the pages' names. */
export class JumpGetNewBattleMap {
  static readonly getInstance = ofAccount(() => new JumpGetNewBattleMap());

  private readonly _jump_func_map: ReadonlyMap<string, Jump> = new Map([
    ["BossBoxLayer", (position: number) => this.funcBossBoxLayer(position)],
  ]);

  selectJumpFunc(name: string, argument: number): void {
    this._jump_func_map.get(name)?.(argument);
  }

  /** Scrolls the season pass to a place in its list; -1 leaves it where it opens. */
  async funcBossBoxLayer(position: number): Promise<void> {
    const pass = await openPopup("prefab/BossBoxLayer");
    if (position !== -1) pass?.jumpToPosition(position);
  }
}
