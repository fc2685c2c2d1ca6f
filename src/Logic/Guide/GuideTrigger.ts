import { Component, runningScene } from "@/engine";
import { Native2JsInterface, TarnUserExtraData } from "@/Logic/Common/account/Native2JsInterface";
import { Role } from "@/Logic/Common/account/Role";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { series } from "./flow";
import { GuideStep } from "./GuideConfig.rules";
import { GuideController, LEFT_ALONE } from "./GuideController";
import type { Done, GuideTask } from "./GuideTask";
import { tasks } from "./tasks";

const { GuideType_Trunk, GuideType_Branch, GuideType_Teacher } = tab.GuideType;

/** Ends a pass over the main line: what comes next in it isn't due yet. */
const NOT_YET = new Error("guide condition not satisfied");

/**
 * Says which task of the tutorial runs, and records how far the player has come. First the main
 * line, whose tasks follow each other; then the lessons about single features.
 */
export class GuideTrigger extends Component {
  guide!: GuideController;

  /** Whether the rows are gone through just now, tasks included. */
  private isRunning = false;
  /** Passes over rows are numbered, and only the last one goes on. */
  private pass = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.SceneLoaded, this.onSceneLoaded, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.CheckGuide, this.checkGuide, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.CheckTeacherGuide, this.teach, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.FightEnd, this.onFightEnd, this);
  }

  /** What it would still show isn't there any more. */
  private onFightEnd(): void {
    const { runningGuideData, awaitsFightEnd } = this.guide;
    if (runningGuideData && !awaitsFightEnd) GuideController.CancelGuide();
  }

  /** A task lives in its scene: what it waits for went with that. Lessons lead into a fight. */
  private onSceneLoaded(scene: string): void {
    const { runningGuideData } = this.guide;
    const isLesson = runningGuideData?.Type === GuideType_Teacher;
    if (runningGuideData && !(isLesson && scene !== "MainScene")) GuideController.CancelGuide();
    if (scene === "MainScene") this.checkGuide();
  }

  checkGuide(): void {
    if (GuideController.isGuiding() || (this.isRunning && !this.guide.isUnseen)) return;
    // Everything that follows is up to the player.
    if (Role.Instance.RoleData.guideTrunk >= GuideStep.Fight_4) return;
    console.log("checkGuide...");
    this.interrupt();
    const rows = [...(tab.Data.GuideTable ?? [])].sort((a, b) => a.GuidID - b.GuidID);
    const trunk = rows.filter(({ Type }) => Type === GuideType_Trunk);
    const branch = rows.filter(({ Type }) => Type === GuideType_Branch);
    const allowTurning = () => Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, true);
    Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, false);
    this.runGuide(trunk, true, (failure) => {
      if (failure === undefined || failure === NOT_YET) this.runGuide(branch, false, allowTurning);
      else allowTurning();
    });
  }

  /** A lesson that the player has asked for goes before everything else. */
  private teach(guideId: number): void {
    const row = tab.Data.GuideTableByGuidID.getValue(guideId);
    if (!row) return;
    this.interrupt();
    Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, false);
    this.runGuide([row], true, () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.EnablePageViewTouch, true);
      this.checkGuide();
    });
  }

  /** Ends what runs, with all that would come after it. */
  private interrupt(): void {
    this.pass++;
    GuideController.CancelGuide();
  }

  /** Runs what is due, row by row. On the main line nothing is left out, and a failure ends it. */
  private runGuide(
    rows: readonly tab.GuideTable[],
    inOrder: boolean,
    done: (failure?: unknown) => void,
  ): void {
    this.isRunning = true;
    const pass = ++this.pass;
    series(
      rows,
      (row, next) =>
        this.runRow(row, inOrder, (failure) => {
          if (pass === this.pass) next(failure);
        }),
      (failure) => {
        this.isRunning = false;
        if (failure !== undefined) console.log(`guide stopped: ${failure}`);
        done(failure);
      },
    );
  }

  private runRow(row: tab.GuideTable, inOrder: boolean, next: Done): void {
    const { GuidID, ScriptName } = row;
    const task = tasks[ScriptName];
    if (!task) next(new Error(`There is no tutorial task "${ScriptName}"`));
    else if (task.skip?.() || this.isGuidePass(GuidID)) next();
    else if (!this.isDue(task, row)) next(inOrder ? NOT_YET : undefined);
    else if (!isInItsScene(row)) next(new Error("guide scene not satisfied"));
    else {
      console.log("guide runing :", GuidID);
      this.report("EventStart", "开始", GuidID);
      this.guide.runningGuideData = row;
      this.guide.runTask(task, GuidID, (failure) => {
        this.guide.runningGuideData = null;
        if (failure === undefined) {
          this.report("EventSuccess", "结束", GuidID);
          if (task.finish !== false) Role.Instance.FinishGuide(GuidID);
        }
        next(inOrder || failure === LEFT_ALONE ? failure : undefined);
      });
    }
  }

  private report(event: "EventStart" | "EventSuccess", text: string, guideId: number): void {
    const data = { name: CAEvtName.Guide, guide_id: String(guideId) };
    Analytics.Instance[event](CAEvtID.EventTracking, data);
    const app = Native2JsInterface.getInstance();
    app.submitExtendData(TarnUserExtraData.TYPE_DEFINED_EVENT, `${text}${guideId}`);
  }

  /** Whether the player has been through a row. */
  isGuidePass(guideId: number): boolean {
    const row = tab.Data.GuideTableByGuidID.getValue(guideId);
    if (row?.Type === GuideType_Trunk) return Role.Instance.RoleData.guideTrunk >= guideId;
    return row !== undefined && Role.Instance.IsPassGuideBranch(guideId);
  }

  private isDue({ condition }: GuideTask, { PreGuide }: tab.GuideTable): boolean {
    return PreGuide.every((id) => this.isGuidePass(id)) && (condition?.() ?? true);
  }
}

function isInItsScene({ Scene }: tab.GuideTable): boolean {
  const isLobby = Scene === tab.GuideScene.GuideScene_MainScene;
  return runningScene()?.name === (isLobby ? "MainScene" : "FightScene");
}
