import { Component, preloadScene, reportError } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Stopwatch } from "@/Logic/Utils/Stopwatch";
import { FightPtl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { AnimationType } from "./Config.rules";
import { FightMsgManager } from "./FightMsgManager";
import { FightScene } from "./FightScene";
import { FightCmdType } from "./fightTypes";

/** A tower that a script wants: its cell, and its card's place in the deck. */
export interface CustomBuild {
  readonly gridIndex: number;
  readonly deckIndex: number;
}

/** The price of the opponent's first scripted tower, and by how much each next one costs more. */
const OPPONENT_COST = 10;

/** By how far the tutorial has come: which fight this is, and what hero a victory brings. */
const lessons = [
  { before: GuideStep.Fight_1, prize: 3 },
  { before: GuideStep.Fight_2, prize: 4 },
  { before: GuideStep.Fight_3, prize: null },
  { before: GuideStep.Fight_4, prize: null },
] as const;

/**
 * Makes a fight follow the tutorial's script: sits on the fight scene, switched on in such fights
 * only, and takes the place of some of its operations. The scripts direct the fight through it.
 */
export class FightPvPRookie extends Component {
  /** What the next presses of the build button build. */
  customBuild: CustomBuild[] = [];
  /** Of which cards the next merges are, by their place in the deck. */
  customCompound: number[] = [];
  /** Built at once and for nothing when the script says so. */
  autoBuildTower: CustomBuild[] = [];
  robotBuildCost = OPPONENT_COST;
  /** In seconds: how long the result waits. */
  fightEndDelay = 0;
  /** Reported with the fight's end. */
  guideID = 0;
  bOpenListenUpdateAddMana = false;
  /** The one whom a victory brings. */
  private hero: "unknown" | "appearing" | "known" = "unknown";

  private get scene(): FightScene {
    const scene = this.node.get(FightScene);
    if (!scene) throw new Error("A script needs a fight on its node");
    return scene;
  }

  override onEnable(): void {
    this.scene.showPrologue = false;
    const { LocalMsg_NotifyAutoBuildTower, LocalMsg_FightReady } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyAutoBuildTower, this.checkAutoBuildTower, this);
    // The server takes no orders before.
    Net.listenLoaclMessage(
      LocalMsg_FightReady,
      () => Net.pushLoaclMessage(LOCAL_MESSAGE.CheckGuide),
      this,
      true,
    );
    Net.pushLoaclMessage(LOCAL_MESSAGE.FightPvPRookieOnEnable);
  }

  override start(): void {
    const { scene } = this;
    scene.setSurrenderVisible(false);
    if (scene.btnEmoji) scene.btnEmoji.active = false;
    scene.isPvPRookie = () => true;
    this.directBuilding(scene);
    this.directWaves(scene);
    this.directEnd(scene);
    const { ShowAddMana } = scene;
    scene.ShowAddMana = (amount, place) => {
      ShowAddMana.call(scene, amount, place);
      if (this.bOpenListenUpdateAddMana) Net.pushLoaclMessage(LOCAL_MESSAGE.UpdateAddMana);
    };
    scene.showUI();
    scene.bossInfoNode.active = false;
  }

  // --- In place of the fight's own operations ---

  private directBuilding(scene: FightScene): void {
    const { preBuildTower, preCompoundTower, updateCompound } = scene;
    scene.preBuildTower = () => {
      const [build] = this.customBuild;
      if (!build) preBuildTower.call(scene);
      else if (scene.canBuildTower()) {
        this.customBuild.shift();
        this.build(build, false);
      }
    };
    scene.preCompoundTower = (source, target, level) => {
      const deckIndex = this.customCompound.shift();
      if (deckIndex === undefined) {
        preCompoundTower.call(scene, source, target, level);
        return;
      }
      const cardId = this.cardAt(deckIndex);
      const cmdID = scene.foretell(() => {
        scene.compoundTower(source, target, cardId, level, true);
        const cells = [source, target];
        return { type: FightCmdType.Compound, cells, gridIndex: target, cardId, level };
      });
      const cells = { srcGridIndex: source, dstGridIndex: target };
      Net.request(FightPtl.FightGuideCompoundReq, { cmdID, isPlayer: true, ...cells, deckIndex });
    };
    scene.updateCompound = (event) => {
      updateCompound.call(scene, event);
      Net.pushLoaclMessage(LOCAL_MESSAGE.CompoundEnemy);
    };
  }

  private directWaves(scene: FightScene): void {
    const { updateNewWave, updateBossAppear } = scene;
    scene.updateNewWave = (event) => {
      if (event.newWave?.waveNum === 1) this.beginFirstWave(scene, event.newWave);
      else updateNewWave.call(scene, event);
    };
    scene.updateBossAppear = (event) => {
      updateBossAppear.call(scene, event);
      Net.pushLoaclMessage(LOCAL_MESSAGE.BossAppear);
    };
  }

  /** Without the banner: a newcomer has enough to look at. */
  private beginFirstWave(scene: FightScene, { countdown, bossId }: proto.FightEvtNewWave): void {
    scene.lblRoundNum.text = 1;
    scene.bossStopwatch = Stopwatch.create(countdown + 1);
    scene.updateCountdown(0);
    scene.showUI();
    const boss = tab.Data.EnemyTableByID.getValue(bossId);
    scene.bossInfoNode.active = boss !== undefined;
    if (boss) scene.showBossInfo(boss);
  }

  private directEnd(scene: FightScene): void {
    const { guideTrunk } = Role.Instance.RoleData;
    const lesson = lessons.find(({ before }) => guideTrunk < before) ?? lessons[3];
    this.guideID = lesson.before;
    if (lesson.before === GuideStep.Fight_2)
      preloadScene("MainScene").catch((error) => reportError(error, "lobby ahead of time"));

    const { onExit, fightEnd } = scene;
    const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
    const prize = lesson.prize === null ? undefined : InitialCards[lesson.prize];
    scene.onExit = (isWin) => {
      if (prize && isWin) this.presentHero(prize, () => onExit.call(scene, isWin));
      else onExit.call(scene, isWin);
    };
    scene.fightEnd = (end) => {
      const event = { name: CAEvtName.Guide, guide_id: String(this.guideID) };
      Analytics.Instance.EventSuccess(CAEvtID.EventTracking, event);
      if (this.fightEndDelay > 0) {
        this.scheduleOnce(() => fightEnd.call(scene, end), this.fightEndDelay);
      } else fightEnd.call(scene, end);
    };
  }

  /** Once, however often the result's button is tapped. After the first fight the second follows. */
  private async presentHero(cardId: number, leave: () => void): Promise<void> {
    if (this.hero === "appearing") return;
    const goOn = () => {
      this.hero = "known";
      if (Role.Instance.RoleData.guideTrunk === GuideStep.Fight_1) this.scene.onAgainFight();
      else leave();
    };
    if (this.hero === "known") {
      goOn();
      return;
    }
    this.hero = "appearing";
    const popup = await openPopup("prefab/GetNewCard");
    // The player may be elsewhere by now, and a change of scenes closes the pop-up, too.
    if (!this.valid) {
      popup?.hide();
      return;
    }
    if (!popup) {
      goOn();
      return;
    }
    popup.setView(cardId);
    popup.setCloseCallBack(() => this.valid && goOn());
  }

  // --- Building ---

  private cardAt(deckIndex: number): number {
    return this.scene.deckItems[deckIndex]?.staticId ?? 0;
  }

  private build({ gridIndex, deckIndex }: CustomBuild, isFree: boolean): void {
    const { scene } = this;
    const cardId = this.cardAt(deckIndex);
    const animation = AnimationType.TowerAppear;
    const cmdID = scene.foretell(() => {
      scene.buildTower(gridIndex, cardId, 1, true, { animation, silent: isFree });
      if (isFree) scene.updateBuildBtnStatus();
      else scene.payBuild();
      return { type: FightCmdType.Build, cells: [gridIndex], gridIndex, cardId, level: 1 };
    });
    const request = { cmdID, isPlayer: true, gridIndex, deckIndex, isFree };
    Net.request(FightPtl.FightGuideBuildReq, request);
  }

  checkAutoBuildTower(): void {
    for (const build of this.autoBuildTower.splice(0)) this.build(build, true);
  }

  buildNpcTower(gridIndex: number, deckIndex: number): void {
    Net.request(FightPtl.FightGuideBuildReq, { gridIndex, deckIndex });
  }

  /** The opponent builds one after the other, each as soon as there is mana for it. */
  StartBuildNpcTower(builds: readonly CustomBuild[], interval = 2): void {
    const left = [...builds];
    const session = FightMsgManager.Instance;
    const tick = () => {
      if (left.length === 0) this.unschedule(tick);
      if (session.OtherMana <= this.robotBuildCost) return;
      const next = left.shift();
      if (!next) return;
      this.buildNpcTower(next.gridIndex, next.deckIndex);
      session.OtherMana -= this.robotBuildCost;
      this.robotBuildCost += OPPONENT_COST;
    };
    this.schedule(tick, interval);
  }

  // --- Directing ---

  SendPauseGame(): void {
    Net.request(FightPtl.FightGuidePauseReq);
  }

  SendResumeGame(): void {
    this.scene.setResumeGame();
    Net.request(FightPtl.FightGuideResumeReq);
  }

  setPauseEnemy(paused: boolean): void {
    this.EnableBossWalk(!paused);
    this.scene.setPauseEnemy(paused);
  }

  addGuideEnemy(
    isPlayer: boolean,
    enemyID: number,
    enemyHP: number,
    enemyMana = 10,
    pos = 0,
  ): void {
    const enemy = { isPlayer, enemyID, enemyHP, enemyMana, pos };
    Net.request(FightPtl.FightGuideAddEnemyReq, enemy);
  }

  SendStartWave(guideWaveID = 0, bossID = 0, disableAiEnemy = false, maxWave = 0): void {
    const waves = { guideWaveID, bossID, disableAiEnemy, maxWave };
    Net.request(FightPtl.FightGuideStartWave, waves);
  }

  AddMana(mana: number): void {
    FightMsgManager.Instance.Mana += mana;
    this.scene.addMana(mana);
    Net.request(FightPtl.FightGuideAddMana, { isPlayer: true, mana });
  }

  StartListenUpdateAddMana(): void {
    this.bOpenListenUpdateAddMana = true;
  }

  ClosedListenUpdateAddMana(): void {
    this.bOpenListenUpdateAddMana = false;
  }

  GetOpenListenUpdateAddMana(): boolean {
    return this.bOpenListenUpdateAddMana;
  }

  // --- Allowing ---

  /** Out of sight a lord goes on getting ready. */
  EnableLordSkill(on: boolean): void {
    for (const { node } of [this.scene.bottomMaster, this.scene.topMaster]) {
      node.opacity = on ? 255 : 0;
      node.touchable = on;
    }
  }

  EnableCompound(on: boolean): void {
    this.scene.unlistenClick();
    if (on) this.scene.listenClick();
  }

  EnableStrength(on: boolean): void {
    this.scene.enableStrength = on;
  }

  EnableBossWalk(on: boolean): void {
    this.scene.enableBossWalk = on;
  }

  SetFightEndDelay(seconds: number): void {
    this.fightEndDelay = seconds;
  }

  setCompountSrcDstIndex(source: number, target: number): void {
    this.scene.setCompoundIndex(source, target);
  }

  setSurrenderVisible(visible: boolean): void {
    if (this.scene.btnSurrenderForAiGuide) this.scene.btnSurrenderForAiGuide.active = visible;
  }

  setGridEffect(cell: number, effectId: number): void {
    this.scene.addAiGuideEffectByGridIndex(cell, effectId);
  }

  removeGridEffect(): void {
    this.scene.removeAiGuideEffect();
  }
}
