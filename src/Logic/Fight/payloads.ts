import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { Enemy } from "./Enemy";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** Who is out. */
    [LOCAL_MESSAGE.DST_PlayerDeadMesage]: proto.MultiPvpPlayer;
    /** The number of a player whom something has struck. */
    [LOCAL_MESSAGE.DST_PlayerDamageMsg]: number;
    /** Whether the others' emotes are silenced. */
    [LOCAL_MESSAGE.LocalMsg_NotifyUpdateSilentState]: boolean;
    [LOCAL_MESSAGE.LocalMsg_UpdateRedColorBufferFrame]: CellFrame;
    [LOCAL_MESSAGE.LocalMsg_UpdateBlueColorBufferFrame]: CellFrame;
    [LOCAL_MESSAGE.LocalMsg_NotifyFightSelfCardInfo]: { cardID: number; cardLv: number };
    [LOCAL_MESSAGE.LocalMsg_NotifyExpandEnemyCardInfo]: { cardID: number; idx: number };
    /** -1 and -1 once no card shows. */
    [LOCAL_MESSAGE.LocalMsg_NotifyClosedEnemyCardInfo]: { cardID: number; idx: number };
    [LOCAL_MESSAGE.AddEnemy]: Enemy;
    [LOCAL_MESSAGE.RemoveEnemy]: Enemy;
    /** It came out of the ground in the middle of the path. */
    [LOCAL_MESSAGE.RebornEnemy]: Enemy;
    [LOCAL_MESSAGE.RemoveEnemyBoss]: Enemy;
    /** Whether the player has won. */
    [LOCAL_MESSAGE.FightEnd]: boolean;
    [LOCAL_MESSAGE.EnableFightTips]: boolean;
    /** The hearts of both sides, by player tag. */
    [LOCAL_MESSAGE.localMsg_PetEvent_Update_PlayerHp]: readonly number[];
    [LOCAL_MESSAGE.localMsg_PetEvent_CreatePet]: readonly number[];
  }
}

/** A frame around a tower's cell on the board. */
interface CellFrame {
  index: number;
  bVisible: boolean;
  bBottom: boolean;
}
