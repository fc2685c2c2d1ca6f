import { BoolType, SoundType } from "@/Table/enums";
import type { Rows } from ".";

const music = (name: string) => ({
  File: `music/${name}`,
  Type: SoundType.SoundType_BGM,
  Loop: BoolType.BoolType_True,
});

const effect = (name: string) => ({ File: `sound/${name}`, Type: SoundType.SoundType_SE });

export default {
  SoundTable: {
    BGM_Login: music("Login"),
    BGM_Main: music("Main"),
    BGM_PvP: music("Battle"),

    Button: effect("Button"),
    Attack: effect("Attack"),
    CriticalAtk: effect("CriticalAttack"),
    Hurt: effect("Hurt"),
    Reward: effect("Reward"),
    NewCard: effect("NewCard"),
    LevelUp: effect("LevelUp"),

    Emote_hello: effect("emote/hello"),
    Emote_cheer: effect("emote/cheer"),
    Emote_surprise: effect("emote/surprise"),
    Emote_cry: effect("emote/cry"),
    Emote_proud: effect("emote/proud"),
  },
} satisfies Rows;
