/*
 * Turns a row of the lesson table into a fight directed by the client's script, with the cards of
 * the lesson on both sides. Orders and ticks work as in the first fights; only the course's aims
 * and the settlement differ.
 */
import { deckOfLesson } from "@/Logic/AiGuide/lessons.rules";
import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import type { Course } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { taught } from "../fight/rules";
import { winLesson } from "../players/lessons";
import type { Player } from "../players/Player";
import { FirstFight, waitForScript } from "./FirstFight";
import type { Result } from "./result";
import type { Seat } from "./Seat";

/** Teaches one thing, as often as the player likes. The client's script directs it, too. */
export class LessonFight extends FirstFight {
  constructor(
    id: number,
    player: Player,
    override readonly type: proto.FightType,
    private readonly lesson: tab.AIGuideTable,
  ) {
    // The fight is made before the fields are set, so the function gets the lesson as an argument.
    super(id, player, lessonFight(id, player, lesson));
  }

  protected override courseOf(request: proto.Msg_FightGuideStartWave): Course {
    return { ...super.courseOf(request), aims: this.lesson.SkillTargetGridIndex };
  }

  protected override settle({ player }: Seat, result: Result) {
    // Replaces the inherited settlement entirely, so a lesson brings neither cups nor a tutorial
    // step.
    return {
      rewards: result.isWin ? winLesson(player, this.lesson) : [],
    };
  }
}

/** Whatever the player has grown would spoil what the script counts on. */
function lessonFight(id: number, { role }: Player, lesson: tab.AIGuideTable): Fight {
  const deckData = deckOfLesson(lesson);
  // The lord is the last card of the list. Splicing takes it out, so it doesn't also stand in the
  // deck.
  const [lordData] = deckData.splice(-1);
  const fighter = new proto.FightData({
    roleId: role.id,
    name: role.name,
    headId: role.indexCard,
    avatarFrame: role.avatarFrame,
    roleLv: role.level,
    rankScore: role.rankData.score,
    usedBattleMapID: role.usedBattleMapID,
    deckData,
    lordData,
  });
  const opponent = new proto.FightData({
    ...fighter,
    roleId: "",
    name: lesson.Subtitle || lesson.MainTitle,
  });
  const fight = new Fight([fighter, opponent], id, [], taught);
  // The lord's skill needs no waiting at the start.
  fight.side(0).lord.readyAt = 0;
  return waitForScript(fight);
}
