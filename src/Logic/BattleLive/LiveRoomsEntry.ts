/*
 * Keeps the shared list of watchable rooms current and lights the "new" dot when a response brings
 * a room id that the old list lacks. Requests go out from start, through keepUpToDate and on a
 * repeating schedule, and the listener set in onLoad takes in each response.
 */
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { getHasShowBattleRed, setHasShowBattleLive } from "@/Logic/Main/dayMarks";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Leads to the fights of others that can be watched, and tells when there are new ones. */
export class LiveRoomsEntry extends SideButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.LiveRoomListRsp,
      ({ rooms }) => {
        // Must be built before the shared list is overwritten below: with rooms 1 and 2 known, a
        // response of 2 and 3 counts as new, one of 1 alone does not.
        const known = new Set(BattleLayer.battleLiveTotalData.map(({ roomId }) => roomId));
        const isAnyNew = rooms.some(({ roomId }) => !known.has(roomId));
        BattleLayer.battleLiveTotalData = rooms;
        this.dot.setFlag("new", isAnyNew && !getHasShowBattleRed());
      },
      this,
    );
  }

  override start(): void {
    const ask = () => Net.request(Ptl.LiveRoomListReq);
    Net.keepUpToDate(ask, this);
    this.schedule(ask, tab.Data.GetKeyValue_ConfigTable().LiveRoomRefreshTimeInterval);
  }

  override press(): void {
    this.dot.setFlag("new", false);
    setHasShowBattleLive();
    super.press();
  }
}
