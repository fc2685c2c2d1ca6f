/*
 * Chooses the hints shown after a defeat. reasons reads the final state of the fight and yields
 * what applies to it, and the general hints fill the remaining lines.
 */
import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface/cardLevel.rules";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import type { FightScene } from "@/Logic/Fight/FightScene";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

export interface Advice {
  readonly icon: string;
  readonly text: string;
  /** It is about this very fight. */
  readonly fits?: true;
}

/**
 * adviceList lays out as many rows, so the two have to change together.
 */
const LINES = 3;

/** Always right. */
const general: readonly Advice[] = [
  { icon: "fight/swords", text: "升级英雄，每次攻击都更痛" },
  { icon: "UI/item_tick", text: "调整卡组，换上更合拍的英雄" },
  { icon: "fight/star", text: "领主技能冷却好了就用" },
];

/**
 * What to do about a defeat: first what the board tells of it, as it stands at the end. In a
 * lesson the player may not do all of it.
 */
export function adviceAfter(fight: FightScene | null): readonly Advice[] {
  const own = fight && !fight.isPvPRookie() ? reasons(fight) : [];
  // Two reasons leave room for one general hint. If all four apply, the last one, about the
  // levels, is cut off.
  return [...own, ...general].slice(0, LINES);
}

function* reasons(fight: FightScene): Iterable<Advice> {
  const hasHeroes = fight.bottomTowerGrid.some(Boolean);
  // At most one of the two hints about silver is given. With an empty board, 120 silver and a cost
  // of 100 lead to the advice to summon; once a hero stands there, a portrait has to be ready
  // instead.
  if (!hasHeroes && fight.currentMana >= fight.currentCost) {
    const text = `还剩${fight.currentMana}银币没花：点召唤请英雄上场`;
    yield { icon: "fight/silver", text, fits: true };
  } else if (hasHeroes && fight.bottomPortraits.some(({ isReady }) => isReady)) {
    const text = `还剩${fight.currentMana}银币没花：点头像强化英雄`;
    yield { icon: "fight/silver", text, fits: true };
  }
  if (fight.bottomMaster.isReady) {
    yield { icon: "fight/star", text: "领主技能已经好了，却没有放出来", fits: true };
  }
  const thief = tab.Data.EnemyTableByID.getValue(fight.lastThief);
  if (thief?.EnemyDesc) {
    yield { icon: thief.Icon, text: `败给了${thief.Name}：${thief.EnemyDesc}`, fits: true };
  }
  const { myFightData, otherFightData } = FightMsgManager.Instance;
  // Averages of 7.4 and 6 differ by 1.4, which is told as 1 level. A lead below 0.5 is rounded to
  // 0 and not mentioned.
  const ahead = Math.round(meanLevel(otherFightData) - meanLevel(myFightData));
  if (ahead > 0) {
    const text = `对手的英雄平均高${ahead}级，先升级自己的`;
    yield { icon: "fight/swords", text, fits: true };
  }
}

function meanLevel(fighter: proto.FightData | null): number {
  const levels = (fighter?.deckData ?? []).map(({ staticId, level }) =>
    getCardVisibleLevel(level, staticId),
  );
  // An empty or missing deck is divided by 1 and gives 0 instead of NaN.
  return levels.reduce((sum, level) => sum + level, 0) / (levels.length || 1);
}
