import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";

const { AIGuideID1RookiePvPid: FIRST, AIGuideID6RookiePvPid: LAST } = proto.FightType;

/** Fights that teach one thing each. */
export const isLesson = (type: proto.FightType): boolean => type >= FIRST && type <= LAST;

/** Null for a lesson without a fight. */
export function fightOfLesson({ ID }: tab.AIGuideTable): proto.FightType | null {
  const type = FIRST + ID - 1;
  return isLesson(type) ? type : null;
}

/** The same for everybody; the lord comes last. */
export const deckOfLesson = ({ ConstDeckID }: tab.AIGuideTable): proto.FightCardData[] =>
  ConstDeckID.map(
    (staticId) => new proto.FightCardData({ staticId, level: 1, coresLv: [1, 1, 1, 1, 1] }),
  );
