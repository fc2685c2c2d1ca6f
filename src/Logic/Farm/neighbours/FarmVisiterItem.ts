/*
 * Fills one row of the visitors' list: the face shows who it was, and timeAgo turns the moment of
 * the visit into text. Nothing is kept between updates.
 */
import type { Label } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { proto } from "@/Protocol/client_protocol";
import type { NeighbourFace } from "./NeighbourFace";
import { timeAgo } from "./timeAgo";

/** Somebody who came to see the player's farm. */
export class FarmVisiterItem extends InfiniteCell<proto.FarmVisitRecordInfoData> {
  face!: NeighbourFace;
  lbtime!: Label;

  UpdateContent({ baseInfo, opTime }: proto.FarmVisitRecordInfoData): void {
    this.face.initData(baseInfo);
    this.lbtime.text = timeAgo(opTime);
  }
}
