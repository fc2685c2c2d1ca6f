/* Settled names for bare values, which most code writes out. */

export const kZeroNumber = 0;
export const kOneNumber = 1;
export const kTwoNumber = 2;
export const kThreeNumber = 3;
export const kFourNumber = 4;
export const kFiveNumber = 5;
export const kSixNumber = 6;
export const kSevenNumber = 7;
/** "Not found" as an index, "no limit" as a count. */
export const kNegativeOneNumber = -1;
export const kTenNumber = 10;
export const kHundredNumber = 100;
/** Full opacity, or a full color channel. */
export const k255 = 255;
export const kThousandNumber = 1000;
export const kDefaultCardLv = 1;

export const kSingleLineString = "-";
export const kDoubleLineString = "--";
export const kPlusSignString = "+";
export const kNoneString = "";
export const kPercentString = "%";

/** The classes of the installed apps whose methods the client calls. */
export const ANDROID_PACKAGE_NAME = "com/towercards/client/AppActivity";
export const IOS_CLASS_NAME = "AppController";

/** How a card stands where it is shown. */
export enum CardNodeState {
  CARD_NODE_STATE_NONE = -1,
  CARD_NODE_STATE_IN_TEAM = 0,
  CARD_NODE_STATE_OWN = 1,
  CARD_NODE_STATE_UNOWN = 2,
  /** A place in the deck that waits for another card. */
  CARD_NODE_STATE_READY_CHANGE = 3,
  /** Offered to the alliance. */
  CARD_NODE_STATE_SUPPORT = 4,
  /** Not allowed in this challenge. */
  CARD_NODE_STATE_LOCKED = 5,
  /** In the machine that turns cards into others. */
  CARD_NODE_STATE_CHANGECARD = 6,
}

/** What a card's attributes are computed for. */
export enum CardDisplayType {
  CARD_DISPLAY_TYPE_ATTR = 0,
  /** With what the next level adds. */
  CARD_DISPLAY_TYPE_LEVELUP = 1,
  /** With what stars and merging add. */
  CARD_DISPLAY_TYPE_STAR_UPLV = 2,
  /** The same, of a tower in a fight. */
  CARD_DISPLAY_TYPE_SYNTHESIS = 3,
}

/** The rows of a card's attributes. */
export enum CardAttrType {
  CARD_ATTR_TYPE_ATTACK = 1,
  CARD_ATTR_TYPE_ATTACK_SPEED = 2,
  CARD_ATTR_TYPE_TARGET = 3,
  CARD_ATTR_TYPE_EXTRA_1 = 4,
  CARD_ATTR_TYPE_EXTRA_2 = 5,
}

/** The part of the shop that is jumped to. */
export enum ShopItemType {
  ShopItemType_Diamond = 0,
  ShopItemType_GoldCoin = 1,
  ShopItemType_PullCard = 2,
}
