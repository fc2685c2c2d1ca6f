/*
 * Switches the lobby between the newcomers' panel and the usual entries, by how far the player's
 * guide has come, and fetches the reward for the teaching fights. It draws itself once on load and
 * again whenever RefreshBattleLayerGuide is pushed. A tap on the present sends a request, and a
 * successful reply hides the present and pops up what was won.
 */
import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** The fights that teach the game. */
const FIGHTS = 4;

/** Leads newcomers into their first fights, in place of all other entries, and rewards them. */
export class GuideBlock extends Component {
  guideNode!: Node;
  /** What everybody else sees there. */
  nonGuideNode!: Node;
  guideProgressBar!: ProgressBar;
  lblGuideProgress!: Label;
  guideRewardNode!: Node;

  override onLoad(): void {
    this.refreshGuideNode();
    Net.listenLoaclMessage(LOCAL_MESSAGE.RefreshBattleLayerGuide, this.refreshGuideNode, this);
    Net.listen(
      Ptl.GuideTakeRewardRsp,
      ({ result, rewards }) => {
        // Lifted before the result is looked at, so that a refusal doesn't leave the player
        // waiting; the present then stays for another try.
        Waiting.Hide(WaitingTag.RookieReward);
        if (result !== proto.CommonErrorCode.Succeed) return;
        this.guideRewardNode.active = false;
        popRewardLayer_Ex(rewards, () => Net.pushLoaclMessage(LOCAL_MESSAGE.TakeGuideReward));
      },
      this,
    );
  }

  private refreshGuideNode(): void {
    const { guideTrunk } = Role.Instance.RoleData;
    const fights = Role.Instance.GetGuideRewardStep();
    const isNewcomer = guideTrunk < GuideStep.Fight_2;
    this.guideNode.active = isNewcomer;
    this.nonGuideNode.active = !isNewcomer;
    this.lblGuideProgress.text = `${fights} / ${FIGHTS}`;
    this.guideProgressBar.progress = fights / FIGHTS;
    // Needs both: the fights done and the reward not yet taken. After 3 fights the text reads "3 /
    // 4", the bar stands at 0.75 and there is no present.
    this.guideRewardNode.active = fights === FIGHTS && guideTrunk < GuideStep.RewardTaken;
  }

  takeRookieReward(): void {
    Waiting.Show(WaitingTag.RookieReward);
    Net.request(Ptl.GuideTakeRewardReq);
  }
}
