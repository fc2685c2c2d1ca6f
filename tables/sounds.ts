/*
 * Maps the sound keys of the game to files, through one helper for music and one for effects that
 * set the folder and type. Keys and file names are independent, so several keys can share a file.
 */
import { BoolType, SoundType } from "@/Table/enums";
import type { Rows } from ".";

/**
 * Music loops; effects carry no Loop field.
 */
const music = (name: string) => ({
  File: `music/${name}`,
  Type: SoundType.SoundType_BGM,
  Loop: BoolType.BoolType_True,
});

const effect = (name: string) => ({ File: `sound/${name}`, Type: SoundType.SoundType_SE });

/**
 * LevelUp and Strength both play "sound/LevelUp", and four boss keys play "sound/BossAppear", so
 * replacing such a file changes each of them. Emote_proud and Emote_charged are the SoundKey
 * values of emotes in tables/season.ts and tables/seasonPass.ts and must keep their spelling.
 */
export default {
  SoundTable: {
    BGM_Login: music("Login"),
    BGM_Main: music("Main"),
    BGM_PvP: music("Battle"),
    BGM_Loading: music("Loading"),

    Button: effect("Button"),
    Attack: effect("Attack"),
    CriticalAtk: effect("CriticalAttack"),
    Hurt: effect("Hurt"),
    Build: effect("Build"),
    Strength: effect("LevelUp"),
    LordSkill: effect("LordSkill"),
    AddMana: effect("Mana"),
    CompoundMana: effect("Mana"),
    BossInfo: effect("BossInfo"),
    BossCountdown: effect("Tick"),
    BossWarning: effect("Warning"),
    BossAppear: effect("BossAppear"),
    BossSummonSkill: effect("BossAppear"),
    BossRenyuSkill: effect("BossAppear"),
    BossTreeSkill: effect("BossAppear"),
    BossDead: effect("BossDead"),
    Reward: effect("Reward"),
    NewCard: effect("NewCard"),
    LevelUp: effect("LevelUp"),
    PvPWin: effect("Win"),
    PvPLose: effect("Lose"),
    CrowdWin: effect("CrowdWin"),
    CrowdLose: effect("CrowdLose"),

    Voice_attack: effect("voice/attack"),
    Voice_area: effect("voice/area"),
    Voice_control: effect("voice/control"),
    Voice_support: effect("voice/support"),
    Voice_merge: effect("voice/merge"),
    Voice_lord: effect("voice/lord"),

    Emote_proud: effect("emote/proud"),
    Emote_charged: effect("emote/charged"),
  },
} satisfies Rows;
