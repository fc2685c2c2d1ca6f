/*
 * Shows one nest and animates the step from one record to the next. Local messages lead to
 * refreshItem(), which fetches the record from the manager; change() compares it with the last one
 * and plays an unlocking, a flying egg or a hatching, or shows the contents straight away. While
 * something plays, new records are only kept in FarmSlot. At its end goOn() compares the outcome
 * with the newest record, which may start the next animation.
 */
import {
  Component,
  call,
  type Label,
  type Node,
  runAction,
  type Skeleton,
  type Sprite,
  sequence,
  stopActions,
  type Vec2,
} from "@/engine";
import { openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";
import { flight } from "../flight";
import type { FarmViewNode } from "../view/FarmViewNode";
import type { FarmSlotMenu } from "./FarmSlotMenu";
import type { Nest, NestContents } from "./NestContents";

const { Locked, Unlock } = proto.FarmSlot.FarmSlotState;
const { Producing, Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;

/**
 * Shared as the outcome of unlocking and clearing, so nothing may write to it.
 */
const EMPTY: Nest = { state: Unlock, info: null };

/** Units a second. */
const SPEED = 600;

/** A nest of the farm that is shown. */
export class FarmSlotNode extends Component {
  lbSlotID!: Label;
  grass!: Sprite;
  board!: Sprite;
  contents!: NestContents;
  menu!: FarmSlotMenu;

  unlocking!: Skeleton;
  flyingEgg!: Sprite;
  hatching!: Skeleton;
  clearing!: Skeleton;

  slotID = 0;
  viewNode: Pick<FarmViewNode, "getPos"> | null = null;
  /** The newest record. It shows once what happens here is over. */
  FarmSlot: Nest | null = null;

  /**
   * The node of the animation now playing, null while the nest is at rest. refreshItem() changes
   * the picture only when it is null.
   */
  private happening: Node | null = null;

  override onLoad(): void {
    const local = LOCAL_MESSAGE;
    const refresh = () => this.refreshItem();
    Net.listenLoaclMessage(local.LocalMsg_FarmInfo_Back, refresh, this);
    Net.listenLoaclMessage(local.LocalMsg_Farm_Change_Slot_Sprite, this.setSkin, this);
    for (const event of [local.LocalMsg_Produce_Back, local.LocalMsg_Farm_Pick_Up] as const)
      Net.listenLoaclMessage(event, ({ slotID }) => slotID === this.slotID && refresh(), this);
    for (const [event, react] of [
      [local.LocalMsg_Farm_Refresh_Slot, refresh],
      [local.LocalMsg_Farm_Remove_Slot, () => this.clear()],
      [local.LocalMsg_Farm_Speed_Up, refresh],
      [local.LocalMsg_Farm_Speed_Up, () => this.contents.wobble()],
      [local.LocalMsg_Farm_Speed_Up_Notice, () => this.contents.wobble()],
    ] as const)
      Net.listenLoaclMessage(event, (slotId) => slotId === this.slotID && react(), this);
  }

  setSlotID(slotID: number, viewNode: Pick<FarmViewNode, "getPos">): void {
    this.slotID = slotID;
    this.viewNode = viewNode;
    this.contents.slotID = slotID;
    this.menu.slotID = slotID;
    this.lbSlotID.text = slotID;
  }

  private setSkin(skinId: number): void {
    const skin = tab.Data.FarmSkinTableByID.getValue(skinId);
    setTexture(this.grass, skin?.SlotResource);
    setTexture(this.board, skin?.FarmBoard);
  }

  // --- What the server tells of it ---

  /** Another farm is on its way. */
  clearInfo(): void {
    // With no last record the next one is shown at once: an egg that was there already doesn't fly
    // in.
    this.FarmSlot = null;
    this.endHappening();
    this.contents.stopCountdown();
    this.contents.stopWobble();
    this.menu.close();
  }

  refreshItem(): void {
    const slot = farmManager.getFarmSlot(farmManager.getCurFarmer(), this.slotID);
    if (!slot) return;
    const last = this.FarmSlot;
    this.FarmSlot = slot;
    if (!this.happening) this.change(last, slot);
  }

  private change(last: Nest | null, next: Nest): void {
    const { info } = next;
    const before = last?.info?.state;
    // The outcome is EMPTY and not `next`, so an egg that is already in the new record flies in
    // after the unlocking.
    if (last?.state === Locked && next.state === Unlock) this.play(this.unlocking, EMPTY);
    else if (last && !last.info && info?.state === Producing) this.flyIn(next, info);
    else if (before === Producing && info?.state === Protected) this.hatch(next, info);
    else {
      // Sprites drop out only if the nest held hatched ones before; at a first look they just lie
      // there.
      const drops = before === Protected || before === ProduceFinish;
      this.contents.show(next, drops);
      if (info?.state !== Producing) this.menu.close();
    }
  }

  // --- What happens here ---

  private begin(what: Node): void {
    this.endHappening();
    this.menu.close();
    this.contents.hide();
    this.happening = what;
    what.active = true;
    // Before the nests around it.
    this.node.zIndex = 1;
  }

  private endHappening(): void {
    if (!this.happening) return;
    stopActions(this.happening);
    this.happening.active = false;
    this.happening = null;
    this.node.zIndex = 0;
  }

  /** `result`: the nest as it has become by that. There may be news since. */
  private goOn(result: Nest): void {
    // Ended first, since change() may begin the next animation. If the egg has hatched while it
    // was flying in, `result` is Producing and FarmSlot Protected, so the hatching follows.
    this.endHappening();
    if (this.FarmSlot) this.change(result, this.FarmSlot);
  }

  private play(figure: Skeleton, result: Nest, atEnd = () => {}): void {
    this.begin(figure.node);
    // Set anew for each play, as it holds this result. goOn() comes before atEnd(), so that the
    // contents are back when they celebrate.
    figure.whenEnded = () => {
      this.goOn(result);
      atEnd();
    };
    figure.play("idle");
  }

  private flyIn(result: Nest, { productID }: proto.FarmProductInfo): void {
    const { node } = this.flyingEgg;
    this.begin(node);
    setTexture(this.flyingEgg, tab.Data.FarmProductTableByID.getValue(productID)?.Icon);
    // The place of the resting egg, in this node's coordinates, which the flying one is positioned
    // in.
    const place = this.node.toLocal(this.contents.egg.node.toWorld());
    // Without a view to start from, the egg begins where it is to land.
    node.position = this.viewNode ? this.node.toLocal(this.viewNode.getPos()) : place;
    const arrive = call(() => this.goOn(result));
    runAction(node, sequence(flight(node, place, SPEED), arrive));
  }

  private hatch(result: Nest, { productID }: proto.FarmProductInfo): void {
    this.hatching.skin = String(productID);
    this.play(this.hatching, result, () => this.contents.celebrate());
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_ProducingEnd, this.slotID);
  }

  private clear(): void {
    if (!this.FarmSlot) return;
    // Becomes the record without waiting for the server. When the animation ends the nest shows
    // bare, or, if a new egg has been reported by then, that egg flies in.
    this.FarmSlot = EMPTY;
    this.play(this.clearing, EMPTY);
  }

  // --- What the player does here ---

  onEgg(): void {
    if (this.FarmSlot) this.menu.toggle();
  }

  async onProduce(): Promise<void> {
    if (!this.FarmSlot) return;
    // Menus of other nests close.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_BG_Button, this.slotID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_BG_Button_Hide);
    const chooser = await openPopup("prefab/FarmProduceViewNode");
    chooser?.setInfo(this.slotID);
  }

  // --- Where its sprites are on the screen ---

  getInnerPos(): Vec2[] {
    // No record or no product counts as Producing, which has no sprites to collect.
    const state = this.FarmSlot?.info?.state ?? Producing;
    return state === Producing ? [] : this.contents.innerPlaces;
  }

  getOutPos(): Vec2[] {
    return this.FarmSlot?.info?.state === ProduceFinish ? this.contents.piles.places : [];
  }
}
