import { Component, type Node, type Skeleton, SkeletonData, type Sprite, storage } from "@/engine";
import { LoadResAsync, setTexture } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";

const { CTI_Farm_Skin_0, CTI_Farm_Skin_2 } = proto.ConstItemID;

const MEADOW = "farm/bg/nc_bj";

/** What may lie behind the snow. */
const pictures = ["nc_qhzy_tu_1", "nc_qhzy_tu_2", "nc_qhzy_tu_3", "nc_qhzy_tu_4", "nc_qhzy_tu_5"];

const ANIMATIONS = ["idle", "animation"];

/** The landscape of a farm, by its skin. */
export class FarmBGNode extends Component {
  meadow!: Sprite;
  /** Behind the one skin that lets the player choose. */
  chosen!: Sprite;
  landscape!: Skeleton;
  ruleGroup!: Node;

  private skin = 0;

  override onLoad(): void {
    this.showDefaultSkin();
  }

  showDefaultSkin(): void {
    this.skin = CTI_Farm_Skin_0;
    setTexture(this.meadow, MEADOW);
    this.show(null);
  }

  /** Until a moving landscape has arrived, and if it never does, the last one stays. */
  async setSkin(skinId: number): Promise<void> {
    if (skinId === this.skin) {
      // It may be another farm by now.
      if (this.ruleGroup.active) this.showChoice();
      return;
    }
    this.skin = skinId;
    const row = tab.Data.FarmSkinTableByID.getValue(skinId);
    const data = row?.IsSpine ? await LoadResAsync(row.resourcePath, SkeletonData) : null;
    if (!this.valid || this.skin !== skinId) return;
    if (data || !row?.IsSpine) this.show(data);
  }

  private show(data: SkeletonData | null): void {
    this.meadow.node.active = !data;
    this.landscape.node.active = data !== null;
    this.landscape.data = data;
    const animation = ANIMATIONS.find((name) => this.landscape.has(name));
    if (animation) this.landscape.play(animation, true);
    const hasChoice = data !== null && this.skin === CTI_Farm_Skin_2;
    this.ruleGroup.active = hasChoice;
    this.chosen.node.active = hasChoice;
    if (hasChoice) this.showChoice();
  }

  // --- The picture behind the snow, which each farm has for itself ---

  private get key(): string {
    return `FarmSkinBG_${farmManager.getCurFarmer()}`;
  }

  private get choice(): number {
    const stored = Number.parseInt(storage.get(this.key) ?? "", 10);
    return pictures[stored] ? stored : 0;
  }

  private showChoice(): void {
    setTexture(this.chosen, `farm/farmSkin/${pictures[this.choice]}`);
  }

  onClickChange(): void {
    storage.set(this.key, String((this.choice + 1) % pictures.length));
    this.showChoice();
  }
}
