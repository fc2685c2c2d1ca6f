import { Component, type Label, type Node } from "@/engine";
import { ChallengeMain } from "./ChallengeMain";

/** How often the player has won in the running challenge, and lost since the last reset. */
export class WinsAndLosses extends Component {
  winCnt!: Label;
  losesprvec!: readonly Node[];

  refresh(): void {
    const { winCount = 0, failCount = 0 } = ChallengeMain.record ?? {};
    this.winCnt.text = winCount;
    for (const [i, mark] of this.losesprvec.entries()) mark.active = i < failCount;
  }
}
