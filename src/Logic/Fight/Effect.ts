/*
 * Shows a row of the effect table as a skeleton, a prefab or a picture below the effect's own
 * node. Layer and angle are set at once, while the content loads behind initPromise, so whatever
 * needs the content waits for that promise first. The callback for the end is handed to the
 * skeleton or clip player once that has loaded. A skeleton from the pool is held in a field and
 * goes back there when the effect is destroyed.
 */
import {
  angleTo,
  ClipPlayer,
  type Color,
  Component,
  Node,
  Prefab,
  Skeleton,
  Sprite,
  type Vec2,
} from "@/engine";
import {
  CreateSpineFromPool,
  getRandomInt,
  LoadResAsync,
  PutToSpinePool,
} from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

type WhenDone = (effect: Effect) => void;

/** Something that flashes up on the board: a row of the effect table on a node of its own. */
export class Effect extends Component {
  table: tab.EffectTable | null = null;
  endCallback: WhenDone | null = null;
  /** Its content is on the way. */
  initPromise: Promise<void> | null = null;
  spine: Skeleton | null = null;

  static create(effectId: number, endCallback?: WhenDone): Effect {
    const effect = new Node().add(Effect);
    effect.init(effectId, endCallback);
    return effect;
  }

  /** A looping effect has no end, nor has a still picture. */
  init(effectId: number, endCallback: WhenDone | null = null): void {
    const table = tab.Data.EffectTableByID.getValue(effectId);
    // Thrown before loading starts, so create throws as well, and its caller gets no effect.
    if (!table) throw new Error(`cannot find effect: ${effectId}`);
    this.table = table;
    this.endCallback = table.Loop ? null : endCallback;
    this.node.zIndex = table.Zindex;
    if (table.RandomRotate) this.node.angle = getRandomInt(0, 360);
    this.initPromise = this.load(table);
  }

  private async load(table: tab.EffectTable): Promise<void> {
    const { EffectType } = tab;
    if (table.Type === EffectType.EffectType_SkeletonData) await this.loadSkeleton(table);
    else if (table.Type === EffectType.EffectType_AnimationClip) await this.loadPrefab(table);
    else await this.loadPicture(table);
  }

  private async loadSkeleton({ SpineID, AnimationName, Loop }: tab.EffectTable): Promise<void> {
    const spine = await CreateSpineFromPool(SpineID);
    // The effect may have been destroyed during the wait. Its onDestroy found no skeleton then, so
    // this one has to be given back here.
    if (!this.valid) {
      PutToSpinePool(SpineID, spine);
      return;
    }
    this.spine = spine;
    this.node.addChild(spine.node);
    for (const [i, name] of AnimationName.entries()) {
      // Only the last name may loop, as nothing queued behind a loop would get its turn: of two
      // names, the first plays once and the second repeats.
      const loops = Boolean(Loop) && i === AnimationName.length - 1;
      if (i === 0) spine.play(name, loops);
      else spine.queue(name, loops);
    }
    this.endWith(spine);
  }

  private async loadPrefab({ Url, AnimationName }: tab.EffectTable): Promise<void> {
    const prefab = await LoadResAsync(Url, Prefab);
    if (!prefab || !this.valid) return;
    const { node } = prefab.instantiate();
    this.node.addChild(node);
    const player = node.getBelow(ClipPlayer);
    // A prefab without a clip player may still hold a skeleton, which then tells the end.
    if (!player) {
      const spine = node.getBelow(Skeleton);
      if (spine) this.endWith(spine);
      return;
    }
    if (AnimationName[0]) player.play(AnimationName[0]);
    player.whenFinished = () => this.endCallback?.(this);
  }

  private async loadPicture({ Url }: tab.EffectTable): Promise<void> {
    const picture = new Node();
    this.node.addChild(picture);
    await picture.add(Sprite).setTexture(Url);
  }

  private endWith(spine: Skeleton): void {
    // Assigned even when there is no callback, so that a skeleton from the pool doesn't keep the
    // handler of its last use.
    spine.whenCompleted = this.endCallback && (() => this.endCallback?.(this));
  }

  /** A part of the content, such as the label "lblMoney". */
  async getChildByName(name: string): Promise<Node | null> {
    await this.initPromise;
    for (const child of this.node.children) {
      // Looks inside each piece of content, not at the pieces themselves.
      const found = child.child(name);
      if (found) return found;
    }
    return null;
  }

  /** A node that moves with a bone, to hang something on. */
  async getSpineAttach(bone: string): Promise<Node | null> {
    return (await this.getSpine())?.nodeAt(bone) ?? null;
  }

  async getSpine(): Promise<Skeleton | null> {
    await this.initPromise;
    // The effect may have gone during the wait, and then there is no skeleton to give.
    return this.valid ? this.node.getBelow(Skeleton) : null;
  }

  async setColor(color: Color): Promise<void> {
    const spine = await this.getSpine();
    if (spine) spine.node.color = color;
  }

  setDirection(from: Vec2, to: Vec2): void {
    this.node.angle = angleTo(from, to);
  }

  getAnimeName(index = 0): string {
    return this.table?.AnimationName[index] ?? "";
  }

  override onDestroy(): void {
    // Only a skeleton from the pool is in this field. One that came inside a prefab is not, and
    // isn't put back.
    if (this.spine?.valid && this.table) PutToSpinePool(this.table.SpineID, this.spine);
    this.spine = null;
  }
}

/** Has an effect go when it is over. */
export function EffectAutoRemove(effect: Effect): void {
  if (effect.valid) effect.node.destroy();
}
