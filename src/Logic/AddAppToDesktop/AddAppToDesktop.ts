/*
 * Leads the player through two steps on one button: asking mobile QQ to save the game to the
 * desktop, then fetching the reward. The server's answers decide the step, and the captions hold
 * it: `showStep` turns one of them on, and `onClickCreate` looks at which is on to know what to
 * do. Listeners are set in `onLoad`, before `start` makes the first request.
 */
import { askHost, type Button, type Label, mobileQQ, type Node, type Prefab } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** How far the player is, as the server counts it. */
enum Step {
  NotOnDesktop = 0,
  RewardWaits = 1,
}

/** Rewards the players of mobile QQ, once, for putting the game among their apps. */
export class AddAppToDesktop extends PopLayer {
  awardsNode!: Node;
  simpleItemTemplte!: Prefab<SimpleItem>;
  btnCreate!: Button;
  /** What the button does: one of them shows, or none once the reward is taken. */
  createapptxt!: Label;
  getawardtxt!: Label;

  override onLoad(): void {
    // Without a step both captions are hidden, so a tap does nothing until the server has
    // answered.
    this.showStep();
    Net.listen(Ptl.GetDoQQSaveAppRsp, this.setView, this);
    Net.listen(Ptl.DoQQSaveAppRsp, this.onSaved, this);
    Net.listen(Ptl.ReceiveQQSaveAppRsp, this.onReceived, this);
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.GetDoQQSaveAppReq), this);
  }

  setView({ awards, aleadyGetQQSaveAward }: proto.Msg_GetDoQQSaveAppRsp): void {
    // The answer can come more than once, and the rewards would pile up otherwise.
    this.awardsNode.destroyAllChildren();
    for (const award of awards) {
      const item = this.simpleItemTemplte.instantiate();
      this.awardsNode.addChild(item.node);
      item.setView(award, false, tab.ItemQuality.ItemQuality_Golden);
      item.setClickCallback(() => {});
    }
    // 0 shows the first caption and 1 the second; with 2 both stay hidden and the button does
    // nothing.
    this.showStep(aleadyGetQQSaveAward);
  }

  private showStep(step?: number): void {
    this.createapptxt.node.active = step === Step.NotOnDesktop;
    this.getawardtxt.node.active = step === Step.RewardWaits;
  }

  onClickCreate(): void {
    if (this.createapptxt.node.active) {
      // The host's consent just tells the server; the caption waits for the answer, in `onSaved`.
      const success = () => Net.request(Ptl.DoQQSaveAppReq);
      const fail = () => ShowTipsOfCustomString("生成失败");
      askHost(() => mobileQQ()?.saveAppToDesktop?.({ success, fail }));
    } else if (this.getawardtxt.node.active) Net.requestOnce(Ptl.ReceiveQQSaveAppReq);
  }

  private onSaved(): void {
    this.showStep(Step.RewardWaits);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_QQSaveAppToDecktop);
  }

  private onReceived({ result }: proto.Msg_ReceiveQQSaveAppRsp): void {
    // After a failure the button stays, with its caption, for another try.
    if (result === proto.CommonErrorCode.Succeed) this.btnCreate.node.active = false;
  }
}
