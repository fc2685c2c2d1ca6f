/*
 * Keeps the shop's entry in step with the season and leads from there to the pass. On load and
 * whenever a new season begins, starTime writes the season's name and restarts the countdown.
 */
import { Component, type Label, type Node } from "@/engine";
import { MainScene } from "@/Logic/Main/MainScene";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { SeasonCountdown } from "./SeasonCountdown";
import { passSeason } from "./seasonPass";

/** The shop's way to the season pass. */
export class ShopEvilPassNode extends Component {
  /** What the season's pass unlocks. */
  promise!: Label;
  seasontimeleft!: SeasonCountdown;
  detailNode!: Node;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning, this.starTime, this);
    this.starTime();
  }

  starTime(): void {
    // A season without a row in the table is called just "赛季" (season).
    const name = tab.Data.RankFightTableById.getValue(passSeason())?.Name ?? "赛季";
    this.promise.text = `解锁${name}奖励及特权`;
    // The countdown hides and stops itself when a season ends, so a new one needs this restart.
    this.seasontimeleft.restart();
  }

  handDetailNode(): void {
    this.detailNode.active = !this.detailNode.active;
  }

  toBossBoxLayer(): void {
    // The battle layer is brought up before the pass opens over it. Without a main scene that step
    // is skipped and the popup still opens.
    MainScene.Instance?.showNodeLayer(NodeLayerName.BattleLayer);
    openPopup("prefab/BossBoxLayer");
  }
}
