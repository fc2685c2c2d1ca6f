/*
 * Shows one pair in the cooperation board, with its place, its rounds and both players. The list
 * calls `UpdateContent`, which works out the place and leaves the rest to `initData`.
 */
import type { Label } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { proto } from "@/Protocol/client_protocol";
import type { CooperationCardGroup } from "./CooperationCardGroup";
import type { RankingPlace } from "./RankingPlace";

/** Two players who defended together. */
export class RankingOfCooperation extends InfiniteCell<proto.CooperationBothRankingData> {
  place!: RankingPlace;
  lbl_rounds!: Label;
  group!: CooperationCardGroup;

  UpdateContent(pair: proto.CooperationBothRankingData): void {
    // Indexes begin at 0, so the first row gets place 1; pairs with equal rounds still get
    // different places.
    this.initData(pair, this.dataIndex + 1);
  }

  initData(pair: proto.CooperationBothRankingData, place: number): void {
    this.place.show(place);
    this.lbl_rounds.text = pair.maxRoundCount;
    this.group.initData(pair);
  }
}
