import { Component } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account";
import { Role } from "@/Logic/Common/Role";
import { tab } from "@/Table/table_gen";

const NO_LIMIT = 999;

/** The lobby's page of timed challenges, each with rules of its own for the deck. */
export class ChallengeMain extends Component {
  /** The running challenge says which lord fights. */
  static lockLordID = false;

  /** At this level all cards fight in the running challenge. */
  static getLimitLv(): number {
    const id = Role.Instance.challengeData?.challengeData?.challengeId ?? 0;
    return tab.Data.ChallengeTableByID.getValue(id)?.HeroLv ?? NO_LIMIT;
  }
}

forEachAccount(() => Object.assign(ChallengeMain, { lockLordID: false }));
