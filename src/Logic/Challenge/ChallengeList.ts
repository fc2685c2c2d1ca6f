import { Component, type Node, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { ChallengeCell } from "./ChallengeCell";
import { ChallengeMain } from "./ChallengeMain";

const { OpenFunctionName_ChallengeActivity, OpenFunctionName_ChapterPass } = tab.OpenFunctionName;

/** The hub of the page: the challenges, below the entries to what else there is to fight. */
export class ChallengeList extends Component {
  /** In place of everything, until the first entry opens. */
  placeholder!: Node;
  /** All about challenges. */
  challenges!: Node;
  emptyRunningLabel!: Node;
  runningNode!: ChallengeCell;
  /** Holds the challenges to come. */
  listnode!: Node;
  challengeCell!: Prefab<ChallengeCell>;

  /** The start of the challenge that was asked about last. */
  private askedFor = 0;

  setView(): void {
    this.placeholder.active = !checkFunctionIsOpen(OpenFunctionName_ChapterPass);
    this.challenges.active = checkFunctionIsOpen(OpenFunctionName_ChallengeActivity);
    if (!this.challenges.active) return;
    const now = getServerUtcTime();
    const infos = Role.Instance.challengeData?.challengeInfos ?? [];
    const running = infos.findLast(({ startUTC, endUTC }) => startUTC <= now && now < endUTC);
    this.follow(running);
    this.emptyRunningLabel.active = !running;
    this.runningNode.node.active = running !== undefined;
    if (running) this.runningNode.setView(running);
    this.showAnnounced(infos.filter(({ startUTC }) => startUTC > now));
  }

  /** One challenge may have ended, and another begun, since the server told. */
  private follow(running: proto.ChallengeInfo | undefined): void {
    const { record } = ChallengeMain;
    if (!record) return;
    if (running && running.challengeId !== record.challengeId) {
      // Not again for the same: the server's clock may be behind.
      if (this.askedFor !== running.startUTC) Net.request(Ptl.ChallengeGetInfoReq);
      this.askedFor = running.startUTC;
    }
    record.challengeId = running?.challengeId ?? 0;
  }

  private showAnnounced(infos: readonly proto.ChallengeInfo[]): void {
    this.listnode.destroyAllChildren();
    for (const info of infos) {
      const cell = this.challengeCell.instantiate();
      this.listnode.addChild(cell.node);
      cell.setView(info);
    }
  }
}
