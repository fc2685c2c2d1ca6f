import type { Prefab } from "@/engine";
import { ignoreHaste } from "@/Logic/FightEnd/ignoreHaste";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { showMainScene } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import type { DSTAfterDeadCell, Place } from "./DSTAfterDeadCell";

const PLACES = 36;

/** The ranking that whoever is out of a battle of many sees grow. */
export class DSTAfterDead extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  list!: InfiniteList;
  ranktemplate!: Prefab<DSTAfterDeadCell>;

  private places: readonly Place[] = [];

  override onLoad(): void {
    ignoreHaste(this);
    this.list.InitRows(() => this.places, this.ranktemplate);
  }

  /** All who are out, the last one of them last, and what each player has put out of others. */
  addDeadPlayer(
    players: readonly proto.MultiPvpPlayer[],
    kills: ReadonlyMap<number, number>,
  ): void {
    this.places = Array.from({ length: PLACES }, (_, i) => {
      const player = players.find(({ rank }) => rank === i + 1);
      return { rank: i + 1, player, kills: kills.get(player?.num ?? 0) ?? 0 };
    });
    this.list.Reload(true);
    const newest = this.list.GetScrollPosOfCell((players.at(-1)?.rank ?? 1) - 1);
    this.list.scrollToOffset({ y: Math.max(0, newest.y - this.list.node.height / 2) }, 0);
  }

  override onClickClosed(): void {
    this.onclose();
  }

  onclose(): void {
    showMainScene();
  }
}
