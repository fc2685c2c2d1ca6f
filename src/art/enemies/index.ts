import { bosses } from "./bosses";
import type { EnemyLooks } from "./look";
import { walkers } from "./walkers";

/** How each enemy looks. */
export const enemyLooks: EnemyLooks = { ...walkers, ...bosses };
