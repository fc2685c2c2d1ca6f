import { loadScene } from "@/engine";
import { liveKindOf } from "@/Logic/BattleLive/fightKinds.rules";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance, type FightScene } from "@/Logic/Fight/FightScene";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { logIn } from "./player";

const LORDS = [20001, 20002] as const;

/** A fighter with the first cards. */
export function fighter(changes: Partial<proto.FightData> = {}): proto.FightData {
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  return new proto.FightData({
    roleId: "player",
    name: "小明",
    roleLv: 5,
    rankScore: 120,
    deckData: InitialCards.map((staticId) => new proto.FightCardData({ staticId, level: 1 })),
    lordData: new proto.FightCardData({ staticId: LORDS[0], level: 1 }),
    usedBattleMapID: 1,
    ...changes,
  });
}

export const opponent = (): proto.FightData =>
  fighter({
    roleId: "other",
    name: "阿强",
    lordData: new proto.FightCardData({ staticId: LORDS[1], level: 3 }),
  });

/** A battle of 36, of which the player is the first. `ranks`: of those who are out, by number. */
export function battleOfMany(ranks: Record<number, number> = {}): proto.MultiPvpBattleInfo {
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  const players = Array.from({ length: 36 }, (_, i) => {
    const num = i + 1;
    const rank = ranks[num] ?? 0;
    const baseInfo = new proto.MultiPvpPlayerInfo({
      roleUUID: num === 1 ? "player" : `role${num}`,
      roleName: num === 1 ? "小明" : `玩家${num}`,
      headID: InitialCards[i % InitialCards.length],
      allianceName: num % 3 === 0 ? "星星公会" : "",
      allianceIconIdx: num % 3 === 0 ? 1 : -1,
    });
    const outcome = { rank, deadTimestamp: rank > 0 ? 1 : 0, roundCntWhenDead: 40 - rank };
    const lastHitPlayerNum = rank % 4 === 0 ? 1 : num;
    return new proto.MultiPvpPlayer({ num, battleId: "b", lastHitPlayerNum, baseInfo, ...outcome });
  });
  return new proto.MultiPvpBattleInfo({ battleId: "b", players, energy: 60, targetNumber: -1 });
}

export interface Setting {
  player?: Parameters<typeof logIn>[0];
  my?: proto.FightData;
  /** Null where the player fights alone. */
  other?: proto.FightData | null;
  mana?: number;
  type?: proto.FightType;
  /** Of a chapter. */
  passId?: number;
  /** Many fight, and there is no opponent. */
  battle?: proto.MultiPvpBattleInfo;
  scene?: string;
  /** Others fight, and the player looks on. */
  isWatched?: boolean;
}

/** Opens a fight, in place of the server: ready, without its opening, and nothing on the board. */
export async function openFight(setting: Setting = {}): Promise<FightScene> {
  const { player, my = fighter(), other = opponent(), mana = 110 } = setting;
  logIn(player);
  FightMsgManager.Clear();
  const session = FightMsgManager.Instance;
  session.myFightData = my;
  session.otherFightData = setting.battle ? null : other;
  const usual = setting.battle ? proto.FightType.MultiplePvp : proto.FightType.PvP;
  session.fightType = setting.type ?? usual;
  session.ChapterPassId = setting.passId ?? 0;
  session.multiPvpBattleInfo = setting.battle ?? null;
  if (setting.isWatched) session.battleLiveFightType = liveKindOf(session.fightType);
  session.Mana = mana;
  session.Cost = 10;
  await loadScene(setting.scene ?? "FightScene", { covered: true });
  const scene = FightInstance;
  if (!scene) throw new Error("The fight didn't open");
  scene.showPrologue = false;
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FightReady);
  return scene;
}

/** How the server tells of an end: with what the cards have done. */
export function fightEnd(changes: Partial<proto.Msg_FightEnd> = {}): proto.Msg_FightEnd {
  const damageRecord = new Map(opponent().deckData.map(({ staticId }) => [staticId, 0]));
  const myDamage = new proto.PlayerFightDamageRecord({ damageRecord });
  return new proto.Msg_FightEnd({ myDamage, ...changes });
}

/** Has the fight play something the server would send. */
export function play(scene: FightScene, ...events: Partial<proto.FightEvtData>[]): void {
  for (const event of events) scene.playEvent(new proto.FightEvtData(event));
}
