import { forEachAccount } from "@/Logic/Common/account";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { tab } from "@/Table/table_gen";

/** The arena contest, as far as other screens lead there. */
class ArenaContestManager {
  /** The arena is to open with its shop. */
  autoShowShop = false;

  functionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_Arenacontest);
  }
}

export let arenaContestManager: ArenaContestManager;
forEachAccount(() => (arenaContestManager = new ArenaContestManager()));
