/*
 * Brings the scene into play in two steps. The first, begin, prepares listeners and buttons; ready
 * then fills in hearts, mana and costs from the session and either plays the prologue or asks for
 * a snapshot. The flag showPrologue ties these together: while it is set, neither a return to the
 * app nor a hang asks for a new board, and the end of the opening clip clears it. Spectators leave
 * begin early and get neither the delegation button nor the one for surrender.
 */
import { APP_SHOWN, ClipPlayer, events, hostSystem, Label, wechat } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { Effect, EffectAutoRemove } from "@/Logic/Fight/Effect";
import { findPetLevelIdx } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { PlaySoundBGM } from "@/Logic/Utils/Sound";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { canDelegate, isDuel } from "../delegation.rules";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { isPvp } from "../fightResources";

const { FightType } = proto;

/** Nobody gives up a fight before it has begun. */
const SURRENDER_AFTER = 8;

/** These begin at once. */
const withoutPrologue: readonly (proto.FightType | null)[] = [
  FightType.FriendRaidPveBoss,
  FightType.WorldChannelRaidPveBoss,
  FightType.AllianceChannelRaidPveBoss,
  FightType.MultiplePvp,
];

/**
 * Extra hearts from the fighter's pet at its level. No fighter, no pet or no entry for the level
 * gives 0, so the sums in setStartingHearts stay numbers.
 */
function heartsOfPet(fighter: proto.FightData | null): number {
  const pet = tab.Data.PetTableByID.getValue(fighter?.pet?.staticId ?? 0);
  return pet?.AddHp[findPetLevelIdx(pet, fighter?.pet?.level ?? 0)] ?? 0;
}

/**
 * False until the guide is finished, even on that channel, so a beginner gets no recording button.
 */
const isOnDouyin = (): boolean =>
  SdkManager.Instance.getChannelType() === tab.ChannelType.ChannelType_TikTok &&
  Role.Instance.IsGuideFinished();

/** The host's help button lies over the board. */
function hideCustomerService(): void {
  if (isOnDouyin()) SdkManager.Instance.setTikTokKFVisible(false);
}

/** From the scene that has loaded to the fight that runs. */
export const start = {
  begin(this: FightScene): void {
    this.listenPtl();
    hideCustomerService();
    if (isOnDouyin()) this.beginRecoredVideo.active = true;
    if (this.isLookModel()) {
      this.setLookModeUIElementVisible();
      return;
    }
    const { fightType, myFightData, multiPvpBattleInfo } = FightMsgManager.Instance;
    this.appearDSTPlayers(multiPvpBattleInfo);
    if (this.tuoGuanNode && myFightData) {
      this.tuoGuanNode.active = canDelegate(fightType, myFightData);
    }
    if (!this.btnSurrender) return;
    // ResetBySnapshot reads this flag. A snapshot within the first 8 s ends the timer below, and
    // the flag makes it show the button a second after the new board instead.
    this.showBtnSurrender = true;
    this.scheduleOnce(() => this.setSurrenderVisible(true), SURRENDER_AFTER);
  },

  // Asking for the button isn't enough: in a rookie fight, or while the guide's own surrender
  // button is active, it stays hidden.
  setSurrenderVisible(this: FightScene, visible: boolean): void {
    const isTaught = this.isPvPRookie() || (this.btnSurrenderForAiGuide?.active ?? false);
    if (this.btnSurrender) this.btnSurrender.active = visible && !isTaught;
  },

  isNormalPvp(this: FightScene): boolean {
    return isDuel(FightMsgManager.Instance.fightType);
  },

  isPvp(this: FightScene): boolean {
    return isPvp(FightMsgManager.Instance.fightType);
  },

  /** The server knows that the client is there: the fight begins, or goes on. */
  ready(this: FightScene): void {
    const session = FightMsgManager.Instance;
    this.isReady = true;
    PlaySoundBGM();
    this.setStartingHearts();
    this.setMana(session.Mana);
    this.setCost(session.Cost);
    this.setLordSkillCost(session.LordSkillCost);
    this.firstBuildLv = session.FirstBuildLv;
    // Milliseconds become seconds. With 30 s left and a LordSkillCD of 0, the whole is max(30, 0)
    // = 30, so what is left never exceeds the whole.
    const left = session.LordSkillCountdown / 1000;
    // Only a snapshot tells how long the whole countdown is.
    this.bottomMaster.setCountdown(left, Math.max(left, session.LordSkillCD / 1000));
    this.updateBuildBtnStatus();
    const isUnderWay = session.isReconnect || this.isLookModel();
    if (isUnderWay) this.RequestSnapshot();
    // Must come before the check below: a fight under way would otherwise open with the prologue,
    // and comeBack would ask for no snapshot during it.
    if (isUnderWay || withoutPrologue.includes(session.fightType)) this.showPrologue = false;
    if (this.showPrologue) this.playPrologue();
    events.on(APP_SHOWN, () => this.comeBack(), this);
    this.initScheduler();
    hideCustomerService();
  },

  // In PvP each side adds its own pet's hearts to what playerHp holds, so a second call would add
  // them again; with a PlayerTag of 1 the opponent is 1 - 1 = 0. In PvE both entries get the same
  // sum: pets with 1 and 2 hearts give 1 + 1 + 2 = 4. Other fights keep playerHp as it was.
  setStartingHearts(this: FightScene): void {
    const { myFightData, otherFightData, PlayerTag } = FightMsgManager.Instance;
    const [own, other] = [heartsOfPet(myFightData), heartsOfPet(otherFightData)];
    if (this.isPvp()) {
      this.playerHp[PlayerTag] = (this.playerHp[PlayerTag] ?? 0) + own;
      this.playerHp[1 - PlayerTag] = (this.playerHp[1 - PlayerTag] ?? 0) + other;
    } else if (FightMsgManager.Instance.isPve()) this.playerHp = [1 + own + other, 1 + own + other];
    for (const [tag, hearts] of this.playerHp.entries()) this.setPlayerHp(tag, hearts);
  },

  /** The player was away for a while. */
  comeBack(this: FightScene): void {
    // Time has passed on the server meanwhile, and a whole new board replaces catching up frame by
    // frame.
    if (!this.showPrologue) this.RequestSnapshot();
    if (wechat() && hostSystem() === "ios") PlaySoundBGM();
  },

  /** Presents the two fighters. */
  playPrologue(this: FightScene): void {
    const player = this.node.get(ClipPlayer);
    if (player) {
      // Takes itself off first, because ResetBySnapshot plays "Fighting" on the same player and
      // its end must not count as the end of the prologue.
      player.whenFinished = () => {
        player.whenFinished = null;
        this.showPrologue = false;
        this.setMiddleLineVisible();
      };
      player.play();
    }
    const effect = Effect.create(this.prologueEid, EffectAutoRemove);
    this.node.addChild(effect.node);
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    this.addNamePlate(effect, "text1", otherFightData?.name ?? "");
    this.addNamePlate(effect, "text2", myFightData?.name ?? "");
  },

  /** Seconds. */
  openingLeft(this: FightScene): number {
    // A clip of 3 s that stands at 1.2 s has 1.8 s left. Once the prologue is over, or without a
    // player, it is 0.
    const player = this.node.get(ClipPlayer);
    return this.showPrologue && player ? player.durationOf() - player.time : 0;
  },

  // The attachment point comes later, and the effect may have been removed by then; in that case
  // no plate is made.
  async addNamePlate(this: FightScene, effect: Effect, bone: string, name: string): Promise<void> {
    const place = await effect.getSpineAttach(bone);
    if (!place?.valid) return;
    const { node } = this.prefabPlayerInfo.instantiate();
    const label = node.find("lblName")?.get(Label);
    if (label) label.text = name;
    place.addChild(node);
  },
};
