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
  },
} satisfies Rows;
