/*
 * Shows one lesson from the table and starts its fight. `setView` keeps the row, which
 * `onClickFight` uses later and which lets the cell draw itself again when the news of won lessons
 * comes in.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { sceneOnItsWay } from "@/Logic/Utils/GameUtils/popups";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { isLessonWon } from "./lessonRewards";
import { deckOfLesson, fightOfLesson } from "./lessons.rules";

/** A lesson: what it teaches, and the way into its fight. */
export class AiGuideCell extends Component {
  lbl_title!: Label;
  lbl_desc!: Label;
  spr_icon!: Sprite;
  rewardIcon!: Sprite;
  lbl_firstaward!: Label;
  /** What the first victory brings. */
  node_firstaward!: Node;

  private row: tab.AIGuideTable | null = null;

  override onLoad(): void {
    // The news can come before the cell has a lesson; then there is nothing to draw.
    const refresh = () => this.row && this.setView(this.row.ID);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_refreshAiguideList, refresh, this);
  }

  setView(id: number): void {
    const row = tab.Data.AIGuideTableByID.getValue(id);
    // An unknown ID leaves the cell as it was, with its earlier row.
    if (!row) return;
    this.row = row;
    this.lbl_title.text = row.Subtitle;
    this.lbl_desc.text = row.Content;
    this.spr_icon.setTexture(row.PicturePath);
    this.rewardIcon.setTexture(tab.Data.ItemTableByID.getValue(row.RewardID)?.Icon ?? "");
    this.lbl_firstaward.text = `x${row.RewardCount}`;
    this.node_firstaward.active = !isLessonWon(id);
  }

  onClickFight(): void {
    const type = this.row && fightOfLesson(this.row);
    // Stops a lesson without a fight, and a second tap while the scene is already changing.
    if (!this.row || !type || sceneOnItsWay()) return;
    // The deck is set before the fight is started, so that it is there for whatever loads next.
    LoadingPrefab.ConstDeckData = deckOfLesson(this.row);
    FightLoader.Instance.StartPvPAIGuide(type);
    Net.pushLoaclMessage(LOCAL_MESSAGE.CheckTeacherGuide, this.row.TaskFileName);
  }
}
