/*
 * Runs the hot spring page: its clocks, the button for entering or leaving, the boxes and the
 * switch for names. initInfo starts a visit by raising the manager's flag, hiding what isn't known
 * yet and asking the server; the answer comes back as local messages that fill in the parts.
 * onDisable ends the visit. The page keeps no copy of the state but reads it from HotspringManager
 * each time.
 */
import { type Button, Component, type Label, type Node, type Prefab, type Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { getServerUtcTime, nextMidnight, openPopup, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { textRule } from "@/Logic/Utils/TextRule";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { AllianceHotspringBoxItem } from "./AllianceHotspringBoxItem";
import { HotspringManager } from "./HotspringManager";

const ENOUGH = "#8ee04e";
const NONE = "#ff7c6b";

/** The hot spring: the way into the water and out of it, and what lies beside it. */
export class NewAlliance_HotspringNode extends Component {
  togName!: Toggle;
  timeleft!: Label;
  toHotspring!: Button;
  endHotspring!: Button;
  endRed!: Node;
  baseInfoNode!: PlayerCard;
  lbl_player_name!: Label;
  hotCDNode!: Node;
  lbHotTime!: Label;
  lbBoxNum!: Label;
  boxes!: InfiniteList;
  boxCell!: Prefab<AllianceHotspringBoxItem>;

  private readonly spring = HotspringManager.getInstance();

  override onLoad(): void {
    // The rows come from a function, as the list is filtered and sorted anew at each call.
    this.boxes.InitRows(() => this.spring.getAllianceHotspringBoxList(), this.boxCell);
    const local = LOCAL_MESSAGE;
    // Other bathers cause these messages too. That does no harm, since showButtons works from the
    // player's own pool and not from the message.
    for (const event of [
      local.LocalMsg_AllianceHotspring_RefreshButton,
      local.LocalMsg_AllianceHotspring_AddToPool,
      local.LocalMsg_AllianceHotspring_RemoveFromPool,
    ] as const)
      Net.listenLoaclMessage(event, () => this.showButtons(), this);
    Net.listenLoaclMessage(local.LocalMsg_AllianceHotspring_RefreshBoxCount, this.countBoxes, this);
    Net.listenLoaclMessage(
      local.LocalMsg_AllianceHotspring_RefreshRewardList,
      () => this.boxes.Reload(true),
      this,
    );
    this.togName.checked = this.spring.getNameStatus();
  }

  initInfo(): void {
    // Raised before the request, so that pushes following the answer aren't dropped.
    this.spring.setAllianceHotStatus(true);
    const { name, indexCard, avatarFrame } = Role.Instance.RoleData;
    this.lbl_player_name.text = name;
    this.baseInfoNode.initData(indexCard, 1, false, true, 0, avatarFrame);
    // Until the server has told.
    for (const part of [this.hotCDNode, this.toHotspring.node, this.endHotspring.node])
      part.active = false;
    this.schedule(this.tick, 1);
    // The clocks are filled at once and don't wait for the first second to pass.
    this.tick();
    this.spring.req_Msg_AllianceHotspringHomeReq();
  }

  override onDisable(): void {
    this.spring.setAllianceHotStatus(false);
  }

  private tick(): void {
    setTimeTXT(this.timeleft, nextMidnight() - getServerUtcTime());
    this.showTime();
  }

  private showTime(): void {
    const own = this.spring.getSelfHotspringInfo();
    // With an end time of 1000, at 990 the countdown shows 10; at 1001 it is hidden and the dot
    // lights. Who is dry counts from 0 and has the dot lit as well, but it hangs on the leave
    // button, which showButtons hides for them.
    const left = (own?.endTime ?? 0) - getServerUtcTime();
    this.hotCDNode.active = own !== undefined && left >= 0;
    this.endRed.active = left < 0;
    setTimeTXT(this.lbHotTime, left);
  }

  private showButtons(): void {
    // Exactly one of the two buttons is visible afterwards, which matters because they lie in the
    // same place.
    const bathes = this.spring.ownPool !== null;
    this.toHotspring.node.active = !bathes;
    this.endHotspring.node.active = bathes;
    // Otherwise the countdown would lag behind the buttons until the next tick.
    this.showTime();
  }

  private countBoxes(): void {
    const { availCount } = this.spring.AllianceHotspringData;
    this.lbBoxNum.text = `${availCount}次`;
    this.lbBoxNum.node.color = availCount > 0 ? ENOUGH : NONE;
  }

  onHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_Hotspring);
  }

  onToHotspring(): void {
    openPopup("prefab/AllianceHotspring_ToHotViewNode");
  }

  onEndHotspring(): void {
    openPopup("prefab/AllianceHotspring_LeaveHotViewNode");
  }

  onTogEvent(): void {
    this.spring.setNameStatus(this.togName.checked);
  }
}
