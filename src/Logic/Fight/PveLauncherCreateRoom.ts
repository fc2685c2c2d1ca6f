import { forEachAccount } from "@/Logic/Common/account";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** The player's own room for a fight in company, until somebody joins. */
export class PveLauncherCreateRoom extends PopLayer {
  /** 0 while none is open. */
  static shareRoomId = 0;
}

forEachAccount(() => Object.assign(PveLauncherCreateRoom, { shareRoomId: 0 }));
