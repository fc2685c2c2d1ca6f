import { forEachAccount } from "@/Logic/Common/account/account";
import type { proto } from "@/Protocol/client_protocol";
import { farms } from "./manager/farms";
import { levelGifts } from "./manager/levelGifts";
import { market } from "./manager/market";
import { neighbours } from "./manager/neighbours";
import { nests } from "./manager/nests";
import { FriendFollow, ring } from "./manager/ring";
import { skins } from "./manager/skins";
import { store } from "./manager/store";
import { visits } from "./manager/visits";
import { watch } from "./manager/watch";

export { FriendFollow } from "./manager/ring";
export { FarmSpriteSkinType } from "./manager/skins";

/** Everything that it does, a file for each concern. */
const operations = {
  ...farms,
  ...levelGifts,
  ...market,
  ...neighbours,
  ...nests,
  ...ring,
  ...skins,
  ...store,
  ...visits,
  ...watch,
};

type Operations = typeof operations;

export interface Farm {
  readonly baseInfo: proto.FarmBaseInfo;
  readonly farmSlotList: proto.FarmSlot[];
}

export interface FarmManager extends Operations {}

/**
 * The player's farm and those of others, with all that belongs to them. This file has what it
 * knows, `manager/` what it does; the `messages.ts` of this folder and of those below take the
 * server's answers. A button whose answer is under way does nothing; `Net.isAwaited` tells.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the operations are joined to it right here
export class FarmManager {
  static {
    Object.assign(FarmManager.prototype, operations);
  }

  /** By role: the farms that were fetched. */
  readonly FarmSlotMap = new Map<string, Farm>();
  /** The last answer about any farm, for what it says of the player. */
  selfFarmInfo: proto.Msg_GetFarmInfoRsp | null = null;
  /** The player has confirmed the guide: farms that were asked for before don't know it. */
  isGuideSeen = false;
  /** Whose farm is shown, and under which name. Both are set before it is opened. */
  curFarmerID = "";
  roleName = "";
  /** Products that the player has done something about since the server last told of them. */
  readonly settled = new WeakSet<proto.FarmProductInfo>();

  friendList: proto.FarmFriendInfoData[] = [];
  followList: proto.FarmFriendInfoData[] = [];

  /** The farms that the arrows lead through, and which of them is shown. */
  nextArr: readonly proto.FarmFriendInfoData[] = [];
  curIdx = 0;
  curType = FriendFollow.Friend;
  /** The list of farms closes because one of them opens: the arrows go on through it. */
  keepList = false;

  goodsList: proto.BlackMarketGoodsInfo[] = [];
  /** What the lucky cat has collected, and until when it does. */
  FarmRestoreInfo: proto.Msg_GetFarmStoreInfoRsp | null = null;
  skinList: proto.FarmSkinInfo[] = [];
  FarmProductSkinList: proto.FarmProductSkinInfo[] = [];
  farmlvgiftInfo: proto.Msg_FarmRewardHomeRsp | null = null;

  /** When the next egg of the player's own hatches; the lobby's dot waits for it. */
  time1 = -1;
  stopWaitingForEgg = () => {};
  _qv_store_endTime = 0;
  stopWaitingForStore = () => {};
  /** A full store lights its dot but once. */
  hasCheckStoreRed = false;
}

export let farmManager: FarmManager;
forEachAccount(() => {
  farmManager?.clearSetintval();
  farmManager = new FarmManager();
  return farmManager;
});
