import type {
  UnpackRebateSelectCardLayer,
  UnpackRebateSelectCardLayer_Function,
} from "@/Logic/Activity/UnpackRebate/UnpackRebateSelectCardLayer";
import { unpackType } from "@/Logic/Activity/UnpackRebate/unpackType";
import { Role } from "@/Logic/Common/account/Role";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { register } from "@/Logic/PullCard/awards";
import { PullCardResult } from "@/Logic/PullCard/PullCardResult";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { openedPopup, openPopup, untilNewsSeen } from "./popups";

const { RewardType } = tab;

type Rewards = readonly proto.RewardSimpleInfo[] | null | undefined;

/** Gets 0 once a single reward is closed, 1 once several are. */
type Done = (code: number) => void;

/**
 * Shows what the server has granted: the one way for all features. Nobody is called back for a
 * lone box speed-up, which shows nothing, nor for a lone choice of a card.
 */
export async function popRewardLayer_Ex(
  rewards: Rewards,
  onDone?: Done,
  skipOpening = false,
  isScroll = false,
): Promise<void> {
  if (!rewards) return console.log("奖励为null");
  const [first, ...others] = rewards;
  if (!first) return console.log("奖励为空");
  for (const reward of rewards) register(reward);
  if (others.length > 0) {
    PullCardResult.showAward_EX2(rewards, () => onDone?.(1), skipOpening, isScroll);
    return;
  }
  switch (first.rewardType) {
    case RewardType.RewardType_BagSpeedUp:
      return;
    case RewardType.RewardType_SelectCardBySelf:
      await selectCardBySelf();
      return;
  }
  await showOneAward(rewards, onDone);
}

const ONE_REWARD = "prefab/GetOneItem";

/** Shows the first of the rewards, in the pop-up of the last single reward while that is open. */
export async function showOneAward(rewards: Rewards, onDone?: Done): Promise<void> {
  const reward = rewards?.[0];
  if (!reward) return console.log("showOneAward奖励为空");
  const winner = Role.Instance.roleData?.id;
  await untilNewsSeen();
  // What another account won is no news to this one.
  if (winner !== Role.Instance.roleData?.id) return;
  const open = openedPopup(ONE_REWARD);
  const popup = open ?? (await openPopup(ONE_REWARD, { showAction: false, zIndex: 1100 }));
  if (!popup) return onDone?.(0);
  if (open) popup.setNotHide(true);
  popup.showAward_Ex(reward);
  popup.setOneCloseBack(() => {
    if (open) popup.setNotHide(false);
    onDone?.(0);
  });
}

/** Shows what several grants brought, one after the other. */
export async function popRewardLayer_Vec_Recycle(
  packs: readonly { readonly awards: Rewards }[] | null | undefined,
  onDone?: Done,
  isScroll = false,
): Promise<void> {
  if (!packs || packs.length === 0) return;
  for (const { awards } of [...packs]) await untilSeen(awards, isScroll);
  onDone?.(0);
}

/** A pack that shows nothing, or calls nobody back, doesn't hold up those behind it. */
async function untilSeen(rewards: Rewards, isScroll: boolean): Promise<void> {
  if (!rewards || rewards.length === 0) return;
  const loneType = rewards.length === 1 ? rewards[0]?.rewardType : undefined;
  if (loneType === RewardType.RewardType_BagSpeedUp) return;
  if (loneType === RewardType.RewardType_SelectCardBySelf) {
    const picker = await selectCardBySelf();
    if (picker) await new Promise<void>((closed) => picker.setCloseCallBack(closed));
    return;
  }
  await new Promise<void>((seen) => popRewardLayer_Ex(rewards, () => seen(), false, isScroll));
}

// --- Cards that the player may choose ---

type Mode = UnpackRebateSelectCardLayer_Function;
type Picker = UnpackRebateSelectCardLayer;

/** Opens the picker with the golden cards; the choice goes to the server unless told otherwise. */
export function selectCardBySelf(mode?: Mode, count = 1): Promise<Picker | null> {
  return pickGoldenCard(unpackType.BoxGoldCard, mode, count);
}

/** The same for the golden card of the QQ box. */
export function selectCardBySelf_Ex(mode?: Mode, count = 1): Promise<Picker | null> {
  return pickGoldenCard(unpackType.QQBoxGoldCard, mode, count);
}

async function pickGoldenCard(
  type: unpackType,
  mode: Mode | undefined,
  count: number,
): Promise<Picker | null> {
  const cards = cardpool.getCardPoolByQuality(tab.ItemQuality.ItemQuality_Golden);
  const picker = await openPopup("prefab/UnpackRebateSelectCardLayer", { showAction: false });
  if (!picker) return null;
  picker.cardCount = count;
  picker.initData(cards, type, mode);
  return picker;
}
