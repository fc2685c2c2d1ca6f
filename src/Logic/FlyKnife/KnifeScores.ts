import { ofAccount } from "@/Logic/Common/account/account";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

interface Score {
  readonly gateId: number;
  readonly score: number;
}

/** Sends what a run has come to, and keeps it until it is answered: the line may be cut. */
export class KnifeScores {
  static readonly getInstance = ofAccount(() => new KnifeScores());

  private readonly waiting: Score[] = [];

  report(score: Score): void {
    this.waiting.push(score);
    Net.request(Ptl.SendKnifeThrowingScoreReq, score);
  }

  answered(): void {
    this.waiting.shift();
  }

  sendAgain(): void {
    for (const score of this.waiting) Net.request(Ptl.SendKnifeThrowingScoreReq, score);
  }
}
