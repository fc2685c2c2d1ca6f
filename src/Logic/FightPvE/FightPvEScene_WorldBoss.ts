import type { Sprite } from "@/engine";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightStatus } from "@/Logic/Fight/FightScene";
import { openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { Stopwatch } from "@/Logic/Utils/Stopwatch";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { DefenceScene } from "./DefenceScene";

/** One alone defends the lower half with a single heart: at a pass of a chapter, or against the world boss. */
export class FightPvEScene_WorldBoss extends DefenceScene {
  /** What lies above the water. */
  pveBGround!: Sprite;
  pveChapterBGround!: Sprite;

  override playerHp = [1, 1];
  override showPrologue = false;

  private get isChapter(): boolean {
    return FightMsgManager.Instance.fightType === proto.FightType.ChapterPassNormal;
  }

  override setBattleMap(): void {
    this.pveBGround.node.active = !this.isChapter;
    this.pveChapterBGround.node.active = this.isChapter;
    if (!this.isChapter) {
      super.setBattleMap();
      return;
    }
    const { ChapterPassId } = FightMsgManager.Instance;
    const chapter = tab.Data.ChapterTable.find((row) => row.ChapterPassSet.includes(ChapterPassId));
    if (!chapter) return;
    setTexture(this.pveChapterBGround, `chapter/${chapter.ChapterID}/top`);
    setTexture(this.spr_bottom_map, `chapter/${chapter.ChapterID}/bottom`);
  }

  override updateNewWave(event: proto.FightEvtData): void {
    super.updateNewWave(event);
    this.bossStopwatch = Stopwatch.create(event.newWave?.countdown ?? 0);
  }

  /** There is nobody whom the bolt could hit. */
  override updateTowerReboundThenChange({ reflectSkillForecast }: proto.FightEvtData): void {
    if (!reflectSkillForecast) return;
    const { srcTag, srcGridIdx, dstTag, dstGridIdx } = reflectSkillForecast;
    const tower = this.towersOf(this.isOwnTag(srcTag))[srcGridIdx];
    const target = this.getGridPos(dstTag, dstGridIdx);
    if (tower && target) this.transformTowards(tower, target);
  }

  /** With the last boss or the only heart all is over at once. */
  override fightEnd(end: proto.Msg_FightEnd): void {
    if (this.status !== FightStatus.End) this.status = FightStatus.WaitingEnd;
    super.fightEnd(end);
  }

  override async showFightEnd(end: proto.Msg_FightEnd): Promise<void> {
    FightMsgManager.Instance.ClearEvent();
    this.stopRecording();
    if (this.leaveLostFight(end)) return;
    if (this.isChapter) await this.showChapterEnd(end);
    else (await openPopup("prefab/WorldBossFightEnd"))?.setFightEndData(end);
  }
}
