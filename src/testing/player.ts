import { Role, type RoleRecord } from "@/Logic/Common/account/Role";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

type Player = Partial<Omit<proto.RoleData, "items" | "rankData">> & {
  items?: Partial<proto.ItemData>[];
  rankData?: Partial<proto.RankData>;
};

const LORD = 20001;

/**
 * Logs a player in, in place of the server: past the tutorial, with one deck of level 1. The tables
 * have to be loaded. Whatever matters goes into `player`; items need no more than a `staticId` and
 * get the id "item-" with it:
 *
 *     logIn({ gold: 100, items: [{ staticId: 11010, level: 7 }, { staticId: 66, count: 30 }] });
 */
export function logIn({ items = [], rankData, ...player }: Player = {}): RoleRecord {
  const heroes = tab.Data.GetKeyValue_ConfigTable().InitialCards;
  const owned = new Map<string, proto.ItemData>();
  for (const item of [...[...heroes, LORD].map((staticId) => ({ staticId })), ...items]) {
    const id = idOfItem(item.staticId);
    const data = new proto.ItemData({ id, count: 1, level: 1, ...item });
    owned.set(data.id, data);
  }
  const deck = () => new proto.DeckData({ deckItems: heroes.map(idOfItem), lord: idOfItem(LORD) });

  const level = player.level ?? 5;
  const startOfLevel = tab.Data.RoleLevelTableByRoleLv.getValue(level)?.ExpLv ?? 0;
  const record = new proto.RoleData({
    id: "player",
    name: "小明",
    level,
    exp: startOfLevel + 200,
    gold: 1000,
    diamond: 100,
    items: [...owned.values()],
    decks: [deck(), deck(), deck(), deck(), deck()],
    rankData: new proto.RankData({ fightId: 1, ...rankData }),
    guideTrunk: 402,
    guideBranch: [10001, 10002, 10003, 10004, 10005, 10006, 10007],
    indexCard: heroes[0],
    avatarFrame: 302,
    usedBattleMapID: 1,
    fightMusicId: 1,
    ...player,
  });
  Role.Purge();
  Role.Instance.init(record);
  return Role.Instance.RoleData;
}

const idOfItem = (staticId = 0): string => `item-${staticId}`;
