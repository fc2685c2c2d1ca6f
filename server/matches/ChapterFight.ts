/*
 * Runs one pass of a chapter and hands out what it earns. chapterFight reads the pass and builds
 * either a duel against a deck or a solo fight against waves, and isDuel decides this both there
 * and for the match's type. On a win, settle gives the awards if markWon grants them, and files a
 * record of the deck and the time it took.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { ClearRecords } from "../boards/ClearRecords";
import { passCourse } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { passDuel, solo } from "../fight/rules";
import { Waves } from "../fight/Waves";
import { markWon } from "../players/chapters";
import { countDeed, countFight } from "../players/deeds";
import type { Player } from "../players/Player";
import { cardAt } from "../robots";
import { fighterOf } from "./fighters";
import { Match, OPPONENT } from "./Match";
import type { Result } from "./result";
import type { Seat } from "./Seat";

const { ChapterPassNormal, ChapterPassBoss } = proto.FightType;
const { TaskFinishType_ChapterFightCount } = tab.TaskFinishType;

/** A pass of a chapter: some waves with a boss, or a deck that waits there. */
export class ChapterFight extends Match {
  readonly type: proto.FightType;

  constructor(
    id: number,
    player: Player,
    private readonly pass: tab.ChapterPassTable,
    private readonly records: ClearRecords,
  ) {
    super(id, [player], chapterFight(id, fighterOf(player), pass));
    this.type = isDuel(pass) ? ChapterPassBoss : ChapterPassNormal;
  }

  override get passId(): number {
    return this.pass.ChapterPassID;
  }

  protected override settle({ player, fight, side }: Seat, result: Result) {
    const { ChapterPassID: pass } = this.pass;
    countFight(player, result.isWin);
    countDeed(player, TaskFinishType_ChapterFightCount);
    // The order matters: markWon marks the pass, so it must not run after a loss. When it returns
    // false, the list stays empty.
    const rewards = result.isWin && markWon(player, pass) ? awardsOf(this.pass) : [];
    player.give(rewards);
    // A win is filed even when it brought no rewards.
    if (result.isWin) {
      const { roleId, name, headId, avatarFrame, allianceName, allianceIcon } = side.fighter;
      const { deckData, lordData, talent } = side.fighter;
      const who = { roleId, name, headId, avatarFrame, allianceName, allianceIcon };
      // Whole seconds, rounded down: 61900 ms become 61.
      const passTimeTotal = Math.floor(fight.time / 1000);
      this.records.put(
        pass,
        new proto.ChapterPassRecord({ ...who, deckData, lordData, talent, passTimeTotal }),
      );
    }
    return {
      rewards,
    };
  }
}

export const isDuel = ({ ChapterPassBelongType }: tab.ChapterPassTable): boolean =>
  ChapterPassBelongType === tab.ChapterPassType.ChapterPassType_BossPassType;

const awardsOf = (pass: tab.ChapterPassTable): proto.RewardSimpleInfo[] =>
  rewardsOf(pass.ChapterPassAwardID, pass.ChapterPassAwardCnt, pass.ChapterPassAwardType);

export function chapterFight(
  id: number,
  fighter: proto.FightData,
  pass: tab.ChapterPassTable,
): Fight {
  const { ChapterPassEnemyIDs: enemies, RobotLevel } = pass;
  // Without a RobotLevel in the table, level 1 holds for the rival's cards and for the waves
  // alike.
  const level = RobotLevel[0] ?? 1;
  if (isDuel(pass)) {
    const cards = enemies.map((card) => cardAt(card, level));
    // The last ID is the lord's, and splice also takes it out of the deck: of 11, 12 and 13, the
    // deck keeps 11 and 12, and 13 leads it.
    const [lordData] = cards.splice(-1);
    const name = pass.ChapterPassTitle;
    // The rival has no face of its own, so it shows its lord's card.
    const headId = lordData?.staticId ?? 0;
    const rival = new proto.FightData({ name, headId, roleLv: level, deckData: cards, lordData });
    return new Fight([fighter, rival], id, [OPPONENT], passDuel);
  }
  const fight = new Fight([fighter], id, [], solo);
  // Here the last ID is the boss and those before it are the enemies of the waves. The waves need
  // the fight itself, so they can be set only after it is made.
  fight.waves = new Waves(fight, passCourse(enemies.slice(0, -1), enemies.at(-1) ?? 0, level));
  return fight;
}
