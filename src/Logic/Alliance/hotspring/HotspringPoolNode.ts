/*
 * Draws one pool and keeps a figure for each bather in it, following the local messages of
 * HotspringManager, which owns the data. A touch doesn't move the player's figure directly. It
 * sends a request, and the figure moves once the server's push has passed through the manager and
 * come back as a local message. Both pools hear the same messages, so each has to sort out what
 * concerns it.
 */
import {
  Component,
  type Label,
  moveTo,
  type Node,
  type Prefab,
  runAction,
  stopActions,
  type Touch,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { AllianceHotspringPlayerNode } from "./AllianceHotspringPlayerNode";
import { HotspringManager } from "./HotspringManager";
import { perHour } from "./perHour";
import { inWater } from "./pool.rules";

const { NormalAllianceHotspring } = proto.AllianceHotspringType;
const ENOUGH = "#8ee04e";
const NONE = "#ff7c6b";

/** A pool with those who bathe in it. */
export class HotspringPoolNode extends Component {
  lbExp!: Label;
  lbCount!: Label;
  playerNode!: Node;
  playerPrefab!: Prefab<AllianceHotspringPlayerNode>;

  poolType = NormalAllianceHotspring;

  private readonly spring = HotspringManager.getInstance();
  /**
   * By role id, and in step with the children of playerNode: whatever adds or destroys a figure
   * must change both.
   */
  private readonly bathers = new Map<string, AllianceHotspringPlayerNode>();

  override onLoad(): void {
    this.lbExp.text = `${perHour(this.poolType)}/h`;
    this.playerNode.on("touch-end", this.onTouched, this);
    const local = LOCAL_MESSAGE;
    Net.listenLoaclMessage(local.LocalMsg_AllianceHotspring_RefreshPool, this.refresh, this);
    Net.listenLoaclMessage(local.LocalMsg_AllianceHotspring_RefreshHotspringNum, this.count, this);
    Net.listenLoaclMessage(
      local.LocalMsg_AllianceHotspring_AddToPool,
      ({ info, poolType }) => {
        // Adding needs this check, while remove and move simply find nothing for an id that bathes
        // in the other pool.
        if (poolType === this.poolType) this.add(info, true);
      },
      this,
    );
    Net.listenLoaclMessage(local.LocalMsg_AllianceHotspring_RemoveFromPool, this.remove, this);
    Net.listenLoaclMessage(
      local.LocalMsg_AllianceHotspring_MovePostion,
      ({ uid }) => this.move(uid),
      this,
    );
    Net.listenLoaclMessage(local.LocalMsg_AllianceHotspring_RemoveAllPlayers, this.clear, this);
  }

  private refresh(): void {
    // add doesn't look for an earlier figure, so without clearing, a repeated home answer would
    // double everybody.
    this.clear();
    for (const info of this.spring.getAllianceHotspringPlayersByType(this.poolType))
      this.add(info, false);
  }

  private clear(): void {
    this.playerNode.destroyAllChildren();
    this.bathers.clear();
  }

  private add(info: proto.AllianceHotspringInfo, hasJustCome: boolean): void {
    const bather = this.playerPrefab.instantiate();
    this.playerNode.addChild(bather.node);
    this.bathers.set(info.roleid, bather);
    bather.node.setPosition(info.posX, info.posY);
    // y falls from 0 at the top, so a figure at -250 gets 250 and stands before one at -130, which
    // gets 130.
    bather.node.zIndex = -info.posY;
    bather.setInfo(info, hasJustCome);
  }

  private remove(id: string): void {
    this.bathers.get(id)?.node.destroy();
    this.bathers.delete(id);
  }

  private move(id: string): void {
    const node = this.bathers.get(id)?.node;
    const info = this.spring.getHotspringPlayerByUid(id, this.poolType);
    // The figure or its data is missing when the bather is in the other pool or has already left.
    if (!node || !info) return;
    // A move that is still running would otherwise pull against the new one.
    stopActions(node);
    runAction(node, moveTo(0.1, { x: info.posX, y: info.posY }));
    // Who is nearer to the player stands before the others.
    node.zIndex = -info.posY;
  }

  private count(): void {
    const { AllianceNormalHotspringAvailCountDaily, AllianceSpeicalHotspringAvailCountDaily } =
      tab.Data.GetKeyValue_ConfigTable();
    const most =
      this.poolType === NormalAllianceHotspring
        ? AllianceNormalHotspringAvailCountDaily
        : AllianceSpeicalHotspringAvailCountDaily;
    const left = this.spring.getHotLessNum(this.poolType);
    this.lbCount.text = `${left}/${most}`;
    this.lbCount.node.color = left > 0 ? ENOUGH : NONE;
  }

  private onTouched(touch: Touch): void {
    // Only a pool in which the player bathes reacts to touches.
    if (!this.bathers.has(Role.Instance.ID)) return;
    // The touch is brought to the nearest spot in the water before it is sent. In the normal pool
    // x stays within -210 and 210 and y within -260 and -120, so (250, -50) becomes (210, -120).
    const { x: posX, y: posY } = inWater(this.poolType, this.playerNode.toLocal(touch.point));
    Net.request(Ptl.UpdateAllianceHotspringUserPosReq, { posX, posY });
  }
}
