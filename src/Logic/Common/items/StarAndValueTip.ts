import { ClipPlayer, Component, type Label, type Node } from "@/engine";
import { kPlusSignString } from "@/Logic/Common/CommonInterface";
import { CreateSpine } from "@/Logic/Utils/GameUtils";

/** Shows in a burst of stars how much has been gained. Screens get it from the kit. */
export class StarAndValueTip extends Component {
  node_spine_reward_star!: Node;
  node_reward_ret!: Node;
  lbl_reward_value_ret!: Label;

  /** Takes the place of a value that still shows. */
  async playWaveLabelTip(value: number, spineId: number): Promise<void> {
    const { node_spine_reward_star: stars, lbl_reward_value_ret: text } = this;
    text.text = `${kPlusSignString}${value}`;
    text.node.active = true;
    const burst = await CreateSpine(spineId);
    stars.destroyAllChildren();
    stars.active = true;
    stars.addChild(burst.node);
    burst.whenCompleted = () => {
      burst.node.destroy();
      stars.active = false;
    };
    burst.play("idle");
    this.node_reward_ret.get(ClipPlayer)?.play("uplv_reward_ret");
  }
}
