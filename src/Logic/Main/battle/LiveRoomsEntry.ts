/*
 * Keeps the list of fights that can be watched up to date and marks the entry with a red dot when
 * a reply brings unknown rooms. A timer sends the requests, and the listener compares each reply
 * with the list held in BattleLayer and then replaces it. Opening the list clears the dot.
 */
import { Component, type Node } from "@/engine";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { showPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { BattleLayer } from "../BattleLayer";
import { getHasShowBattleRed, setHasShowBattleLive } from "../dayMarks";
import { ButtonName_Right, updateRightRed } from "./ButtonGroups";

/** Leads to the fights of others that can be watched, and tells when there are new ones. */
export class LiveRoomsEntry extends Component {
  BattleLive_Red!: Node;

  override onLoad(): void {
    this.node.active = checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_BattleLive);
    Net.listenProtocol(
      Ptl.LiveRoomListRsp,
      (body) => {
        const { rooms } = proto.Msg_LiveRoomListRsp.decode(body);
        // Must be gathered before the list is replaced below, or no room would ever count as new.
        // If 7 and 8 are known, a reply with 8 and 9 is news, while one with 8 alone is not.
        const known = new Set(BattleLayer.battleLiveTotalData.map(({ roomId }) => roomId));
        const isAnyNew = rooms.some(({ roomId }) => !known.has(roomId));
        BattleLayer.battleLiveTotalData = rooms;
        this.setRed(isAnyNew && !getHasShowBattleRed());
      },
      this,
    );
  }

  /** The page itself asks for the first list. */
  override start(): void {
    this.schedule(
      () => Net.Send(Ptl.LiveRoomListReq, new proto.Msg_LiveRoomListReq()),
      tab.Data.GetKeyValue_ConfigTable().LiveRoomRefreshTimeInterval,
    );
  }

  onBattleLive(): void {
    this.setRed(false);
    setHasShowBattleLive();
    showPopLayer("prefab/BattleLiveLayer");
  }

  /**
   * Keeps the entry's own dot and what the right-hand button group is told in step, so change the
   * dot through here.
   */
  private setRed(red: boolean): void {
    this.BattleLive_Red.active = red;
    updateRightRed(ButtonName_Right.BattleLive, red);
  }
}
