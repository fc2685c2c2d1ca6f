/*
 * Applies changes of the inventory and passes them on to the features that depend on items. Both
 * handlers must read the old inventory before they change it, one to recognise new cards and the
 * other to learn what the removed items were. Both then end in pushItemChange.
 */
import { ManagerNewCardRedDot } from "@/Logic/Common/ManagerNewCardRedDot";
import { Role } from "@/Logic/Common/Role";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { on } from "./handler";

export const itemHandlers = [
  on(Ptl.UpdateItemData, ({ updateItems }) => {
    // After updataItem the inventory would hold these cards already, and none would count as new.
    const newCards = updateItems.filter(isNewCard);
    for (const { staticId } of newCards)
      ManagerNewCardRedDot.getInstance().signCardState(staticId, true);
    Role.Instance.RoleItemAtrr.updataItem(updateItems);
    pushItemChange(updateItems);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData);
  }),

  on(Ptl.RemoveItemData, ({ removeItemUuids }) => {
    const { RoleItemAtrr } = Role.Instance;
    // The message brings only uuids, so the items are fetched while they still exist. Unknown
    // uuids are left out: three uuids with one unknown give two items.
    const removed = removeItemUuids.flatMap((uuid) => RoleItemAtrr.getItemByUUID(uuid) ?? []);
    RoleItemAtrr.removeItem(removeItemUuids);
    pushItemChange(removed);
  }),
];

/** To be asked before the inventory has it. */
function isNewCard({ id, staticId }: proto.ItemData): boolean {
  // A card is new if the inventory has none of its staticId and the current deck doesn't contain
  // its id. If there is no current deck, the last condition holds.
  const { RoleData, RoleItemAtrr, DeckIndex } = Role.Instance;
  return (
    tab.Data.CardTableByID.containsKey(staticId) &&
    !RoleItemAtrr.getItemByStaticID(staticId) &&
    !RoleData.decks[DeckIndex]?.deckItems.includes(id)
  );
}

/** Tells the features whose items were added, changed or removed. */
function pushItemChange(items: readonly proto.ItemData[]): void {
  // Of several items with the same staticId the last one stands for all.
  const changed = new Map(items.map((item) => [item.staticId, item]));
  FunctionDataManager.Instance.updateItem(changed);
  const isForTechnology = (id: number): boolean =>
    id === proto.ConstItemID.CTI_BiochemicalLvUpItem ||
    tab.Data.ItemTableByID.getValue(id)?.Type === tab.ItemType.ItemType_Biochemical;
  // One message is enough, however many of the items matter to it.
  if ([...changed.keys()].some(isForTechnology))
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateBiochemDatas);
}
