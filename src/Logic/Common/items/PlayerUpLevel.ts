import type { Label, Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { PlaySound } from "@/Logic/Utils/Sound";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** From here on a new level may open the next lesson. */
const FIRST_LESSON = 2;

/** Celebrates a new level, of the account or of the farm. */
export class PlayerUpLevel extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  lbl_level!: Label;
  lbl_title!: Label;
  lbl_tip!: Label;
  node_spine!: Skeleton;

  /** Whether the player may close it already. */
  private _bTouch = false;
  /** Whether the tutorial has to look for something to teach afterwards. */
  private CheckGuide = true;

  constructor() {
    super();
    this.atEnd(() => {
      if (this.CheckGuide && Role.Instance.RoleData.level >= FIRST_LESSON)
        Net.pushLoaclMessage(LOCAL_MESSAGE.CheckGuide);
    });
  }

  override onLoad(): void {
    this.node.on("touch-end", () => this.onTouchEnded(), this);
  }

  override start(): void {
    PlaySound("LevelUp");
    this.node_spine.whenCompleted = () => {
      this.node_spine.whenCompleted = null;
      this._bTouch = true;
      this.scheduleOnce(() => this.setVisible(false), 2);
    };
    this.node_spine.play("idle");
    this.node_spine.queue("idle2", true);
  }

  playRoleUpLevelEffect(): void {
    const { level } = Role.Instance.RoleData;
    this.lbl_level.text = level;
    // Each level after the first has brought a talent, up to a limit.
    const { NormalTalentMaxPoint } = tab.Data.GetKeyValue_ConfigTable();
    if (level - 1 > NormalTalentMaxPoint) this.lbl_tip.text = "";
  }

  farmLevelUp(level: number): void {
    this.CheckGuide = false;
    this.lbl_level.text = level;
    this.lbl_title.text = "孵化基地升级";
    this.lbl_tip.text = "";
  }

  private onTouchEnded(): void {
    if (this._bTouch) this.setVisible(false);
  }
}
