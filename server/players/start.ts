import { proto } from "@/Protocol/client_protocol";

const { CTI_Gold, CTI_Diamond, CTI_AdvertTicket } = proto.ConstItemID;

/** What new players start with. Their first deck is `InitialCards` of the tables. */
export const start = {
  goods: { [CTI_Gold]: 2000, [CTI_Diamond]: 200, [CTI_AdvertTicket]: 3 },
  /** Of each card in the deck: enough for the first level-ups. */
  copies: 8,
  /** Of the other heroes, in the order of the table; the rest is to be won. */
  furtherHeroes: 3,
  decks: 5,
  /** 虎王 */
  lord: 20001,
  /** 初次见面 */
  frame: 302,
  /** Where the player stands who has been through the tutorial. */
  tutorial: { trunk: 402, branches: [10001, 10002, 10003, 10004, 10005, 10006, 10007] },
  /** And the one who has a name, but knows none of the lobby's features yet. */
  behindTutorial: { trunk: 301, branches: [401, 10003, 10005] },
};
