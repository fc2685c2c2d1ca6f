/*
 * One cell in the list of cores to choose from. The choice isn't kept here: a click sends the
 * core's id as a local message, and each cell that hears it, the sender too, lights up if the id
 * is its own. The id 0 stands for no choice and puts the lights out.
 */
import { Component, type Node, type Skeleton } from "@/engine";
import { openPopup, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { CoreFace } from "./CoreFace";
import { collectCoreManager } from "./collectCoreManager";

/** A core to choose; only one that the player has can be. */
export class CollectCore_SelectCoreItem extends Component {
  core!: CoreFace;
  highlight!: Skeleton;
  face!: Node;

  /**
   * It is 0 until setInfo, which is why onSelectEvent tests for 0 before it compares.
   */
  private qv_staticId = 0;
  private isOwn = false;

  override onLoad(): void {
    // The light is for the one that is chosen.
    this.core.glows = false;
    this.highlight.play("idle", true);
    this.onSelectEvent(0);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_OnSelect, this.onSelectEvent, this);
  }

  setInfo(coreStaticId: number): void {
    this.qv_staticId = coreStaticId;
    this.core.show(coreStaticId);
    this.isOwn = collectCoreManager.getCoreItem(coreStaticId).count > 0;
    setNodeAllGray(this.face, !this.isOwn);
    // A cell that is given another core must not keep the light of the one before.
    this.onSelectEvent(0);
  }

  onSelect(): void {
    // A grey cell can be clicked, but sends nothing.
    if (this.isOwn)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_OnSelect, this.qv_staticId);
  }

  private onSelectEvent(coreId: number): void {
    this.highlight.node.active = coreId !== 0 && coreId === this.qv_staticId;
  }

  async onClickCheck(): Promise<void> {
    const info = await openPopup("prefab/CoreInfoViewNode");
    info?.setView(this.qv_staticId);
  }
}
