/*
 * Shows one fighter's pet, or the place behind it, and follows the fight through local messages.
 * `onLoad` hides the node and subscribes; the message that creates the pet fills in the hearts and
 * then builds the view once, from the fight data in `FightMsgManager`. Later updates of the hit
 * points refresh the hearts and switch between the dead and the living state. `_table` and
 * `isDead` are shared by these steps: the first tells whether there is a pet at all, the second
 * keeps each change from running twice.
 */
import { Component, isValid, type Label, type Node, Skeleton, type Sprite } from "@/engine";
import { CreateSpine, setTexture } from "@/Logic/Utils/GameUtils";
import { getPetSpineIdBuLevel } from "@/Logic/Utils/GameUtils/growth.rules";
import { SpineCacheMode } from "@/Logic/Utils/GameUtils/resources";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FightMsgManager } from "./FightMsgManager";

/** What the row of hearts has room for. */
const USUAL_HEARTS = 3;

/** The pet that a player brought into the fight, or the place where it lives. */
export class FightScenePetNode extends Component {
  zd_zc_bj1!: Sprite;
  spineNode!: Node;
  /** Hearts beyond the usual ones. */
  heartNode!: Node;
  iconHeart!: Node;
  lbCnt!: Label;
  nodeLv!: Node;
  lblLevel!: Label;
  /** 0 is the player's own, 1 the opponent's. */
  side = 0;
  /** 1 for the place, 0 for the pet. */
  isBG = 0;

  private hasCreate = false;
  private isDead = false;
  private _table: tab.PetTable | null = null;

  override onLoad(): void {
    this.node.active = false;
    const {
      localMsg_PetEvent_CreatePet,
      localMsg_PetEvent_Update_PlayerHp,
      localMsg_PetEvent_ShowDead,
    } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      localMsg_PetEvent_CreatePet,
      (hearts) => {
        this.setHearts(hearts);
        this.createSpineAni();
      },
      this,
    );
    Net.listenLoaclMessage(
      localMsg_PetEvent_Update_PlayerHp,
      (hearts) => {
        this.setHearts(hearts);
        // Only an exact 0 is death. A missing entry goes to `revive`, which does nothing while the
        // pet isn't dead.
        if (hearts[this.playerTag] === 0) this.showDead();
        else this.revive();
      },
      this,
    );
    Net.listenLoaclMessage(localMsg_PetEvent_ShowDead, () => this.showDead(), this);
  }

  /** The server gives it out when the fight is ready. */
  private get playerTag(): number {
    // Tags are 0 and 1, so `1 - PlayerTag` is the other fighter: with tag 1, side 1 reads entry 0.
    const { PlayerTag } = FightMsgManager.Instance;
    return this.side === 0 ? PlayerTag : 1 - PlayerTag;
  }

  /**
   * With 5 hearts the label reads x2 and the icon shows; with 3, fewer or no entry, the extra is 0
   * and the icon is hidden.
   */
  setHearts(hearts: readonly number[]): void {
    const extra = Math.max(0, (hearts[this.playerTag] ?? 0) - USUAL_HEARTS);
    this.lbCnt.text = `x${extra}`;
    this.iconHeart.active = extra > 0;
  }

  createSpineAni(): void {
    if (this.hasCreate) return;
    // A repeated message must not add a second figure, since `showDead` animates only when there
    // is exactly one.
    this.hasCreate = true;
    const session = FightMsgManager.Instance;
    const { myFightData, otherFightData } = session;
    const fighter = this.side === 0 ? myFightData : otherFightData;
    // Among many, nobody stands on the other side.
    if (!fighter) return;
    const { pet } = fighter;
    // Without a row `_table` is null, which keeps the node hidden here and in `revive`.
    this._table = tab.Data.PetTableByID.getValue(pet?.staticId ?? 0) ?? null;
    const isPet = this.isBG === 0;
    // An empty place would look like a button.
    this.node.active = this._table !== null;
    this.heartNode.active = isPet && !session.isPve() && (this._table?.AddHp.length ?? 0) > 0;
    this.nodeLv.active = isPet;
    this.zd_zc_bj1.node.active = !isPet;
    if (!isPet) this.setBG(fighter);
    else if (this._table && pet) {
      this.lblLevel.text = pet.level;
      this.setSpine(getPetSpineIdBuLevel(this._table, pet.level));
    }
  }

  setBG(fighter: proto.FightData | null): void {
    if (FightMsgManager.Instance.isPve()) return;
    const map = fighter?.usedBattleMapID || tab.Data.GetKeyValue_ConfigTable().InitBattleMap;
    setTexture(this.zd_zc_bj1, tab.Data.BattleMapTableByID.getValue(map)?.PetBG);
  }

  async setSpine(id = 0): Promise<void> {
    if (!tab.Data.SpineTableByID.getValue(id)) return;
    const figure = await CreateSpine(id, SpineCacheMode.SHARED_CACHE, false);
    // The component may have been destroyed while the figure was loading.
    if (!isValid(this)) return;
    this.spineNode.addChild(figure.node);
    figure.play("idle_0", true);
  }

  showDead(): void {
    if (this.isDead || this.isBG !== 0) return;
    // Set before anything else, so that a second message can't mirror the figure back.
    this.isDead = true;
    const [figure, another] = this.spineNode.children;
    // With no figure, or more than one, there is no single one to animate, so the whole node is
    // hidden.
    if (!figure || another) {
      this.node.active = false;
      return;
    }
    figure.get(Skeleton)?.play("dead");
    if (this._table?.Acoustic) figure.scaleX *= -1;
  }

  /** In a raid, players come back. */
  private revive(): void {
    if (!this.isDead) return;
    this.isDead = false;
    this.node.active = this._table !== null;
    const [figure] = this.spineNode.children;
    figure?.get(Skeleton)?.play("idle_0", true);
    if (figure && this._table?.Acoustic) figure.scaleX *= -1;
  }
}
