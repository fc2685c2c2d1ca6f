import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getLocalData, setLocalData } from "@/Logic/Utils/GameUtils/localData";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* Which technologies the player should look at. */

/** On the device: whether the player has touched a technology since a summon brought it. */
const [NEW, SEEN] = ["n", "y"];

const markOf = (id: number): string => getLocalData(`bio${id}`, "", true);
const mark = (id: number, value: string): void => setLocalData(`bio${id}`, value, true);

/** False if it isn't the first time that a summon brings it. */
export function markNew(id: number): boolean {
  if (markOf(id)) return false;
  mark(id, NEW);
  return true;
}

/** False if it had been seen before. */
export function markSeen(id: number): boolean {
  if (markOf(id) !== NEW) return false;
  mark(id, SEEN);
  return true;
}

/** Whether it is new or can grow. */
export function isWorthALook(item: proto.ItemData): boolean {
  const dots = ReddotManager.getInstance();
  return markOf(item.staticId) === NEW || dots.isBiochemUpRed(item) || dots.isBiochemStarRed(item);
}

/** Of all that the player owns. */
export function updateBiochemTechRed(): void {
  const isLit = tab.Data.BiochemicalTable.some(({ ID }) => {
    const item = Role.Instance.RoleItemAtrr.getItemByStaticID(ID);
    return item !== undefined && isWorthALook(item);
  });
  ReddotManager.getInstance().UpdateRedDot(RedDotType.BiochemRed, isLit);
}
