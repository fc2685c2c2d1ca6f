/**
 * The rules, numbers and texts of the game:
 *
 *     tab.Data.CardTableByID.getValue(id)?.Name
 *     tab.Data.GetKeyValue_ConfigTable().MultiFlag
 *     tab.RewardType.RewardType_ItemType
 */
export * as tab from "./tab";
