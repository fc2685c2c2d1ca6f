import { Role } from "@/Logic/Common/account/Role";
import { checkRechargeInterfaceIsOpen, getCardVisibleLevel } from "@/Logic/Common/CommonInterface";
import { cardUpgrade, UpLvBtnState } from "@/Logic/Main/cardUpgrade.rules";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { giftDay } from "./giftDays.rules";

/* The rules of the hero collection and of the hero gifts. They keep nothing. */

export { HeroIllustrate_getFirstDay } from "./giftDays.rules";

const {
  HeroGiftType_Prometheus,
  HeroGiftType_Skynet,
  HeroGiftType_Treasure,
  HeroGiftType_EnergyBox,
} = tab.HeroGiftType;

/** Of a day of the sign-in gift. */
export enum HeroIllustrateSignStatus {
  /** Signed. */
  yiqian = 0,
  /** Missed: it can be made up for. */
  buqian = 1,
  /** Can be signed now. */
  keqian = 2,
  /** Not yet, or there is no gift. */
  weidao = 3,
}

// --- The collection ---

export function HeroIllustrate_getOpenItem(): tab.HeroIllustrateTable[] {
  // Before the login nothing is open.
  const historyMaxScore = Role.Instance.roleData?.rankData.historyMaxScore ?? -1;
  return tab.Data.HeroIllustrateTable.filter(({ RankScore }) => RankScore <= historyMaxScore);
}

/** The lowest comes first, and is that of the entry; a hero whom the player lacks counts as 0. */
export const HeroIllustrate_getCardLevels = ({ CardIds }: tab.HeroIllustrateTable): number[] =>
  CardIds.map((id) => Role.Instance.RoleItemAtrr.getCardLevel(id)).sort((a, b) => a - b);

/** A stored level as the cards show it. All heroes of an entry are of one quality. */
export const visibleLevel = ({ CardIds }: tab.HeroIllustrateTable, level: number): number =>
  getCardVisibleLevel(level, CardIds[0] ?? 0);

export function HeroIllustrate_canUpLevel(cardId: number): boolean {
  const { RoleItemAtrr, Gold } = Role.Instance;
  const card = RoleItemAtrr.getItemByStaticID(cardId);
  return card !== undefined && cardUpgrade(card, Gold)?.state === UpLvBtnState.CAN_UP_LEVEL;
}

// --- The gifts ---

export const getHeroillOpenActivityID = (): tab.HeroGiftType[] => [
  HeroGiftType_Prometheus,
  HeroGiftType_Skynet,
  HeroGiftType_Treasure,
  HeroGiftType_EnergyBox,
];

/** As they are before they are bought. */
export function HeroIllustrate_getAllDefaultGift(): proto.HeroGiftInfo[] {
  if (!checkRechargeInterfaceIsOpen()) return [];
  return [
    new proto.HeroGiftInfo({
      id: HeroGiftType_Prometheus,
      prometheus: new proto.HeroGiftPrometheusInfo(),
    }),
    new proto.HeroGiftInfo({ id: HeroGiftType_Skynet, skynet: new proto.HeroGiftSkynetInfo() }),
    new proto.HeroGiftInfo({
      id: HeroGiftType_Treasure,
      treasure: new proto.HeroGiftTreasureInfo(),
    }),
    new proto.HeroGiftInfo({
      id: HeroGiftType_EnergyBox,
      energy: new proto.HeroGiftEnergyBoxInfo(),
    }),
  ];
}

/** The days of the sign-in gift, without its final reward. */
export function HeroIllustrate_getGiftSignList(): tab.HeroGiftSignInTable[] {
  const { HeroGiftLastRewardID } = tab.Data.GetKeyValue_ConfigTable();
  return tab.Data.HeroGiftSignInTable.filter(({ ID }) => ID !== HeroGiftLastRewardID);
}

const isInTime = ({ endTimestamp }: proto.HeroGiftInfo): boolean =>
  endTimestamp <= 0 || getServerUtcTime() < endTimestamp;

/** Open: neither over nor emptied. That goes for what isn't bought, too. */
export const HeroIllustrate_checkPrometheusOpen = (gift: proto.HeroGiftInfo): boolean =>
  !gift.prometheus?.isLastReward && isInTime(gift);

export const HeroIllustrate_checkSkyNetOpen = (gift: proto.HeroGiftInfo): boolean =>
  gift.skynet?.rewards.length !== tab.Data.HeroGiftSkynetActiveTable.length && isInTime(gift);

export const HeroIllustrate_TreasureOpen = (gift: proto.HeroGiftInfo): boolean =>
  gift.treasure?.rewards.length !== tab.Data.HeroGiftTreasureAwardTable.length && isInTime(gift);

export const HeroIllustrate_EnergyBoxOpen = (gift: proto.HeroGiftInfo): boolean =>
  gift.energy?.rewards.length !== tab.Data.HeroGiftEnergyBoxTable.length && isInTime(gift);

/** Whether it is bought and runs. */
const isRunning = ({ endTimestamp }: proto.HeroGiftInfo): boolean =>
  getServerUtcTime() < endTimestamp;

/** Each day brings one. */
const unused = (gift: proto.HeroGiftInfo, taken: readonly number[] = []): number =>
  isRunning(gift) ? Math.max(0, giftDay(gift, getServerUtcTime()) - taken.length) : 0;

export const HeroIllustrate_KeyNumber = (gift: proto.HeroGiftInfo): number =>
  unused(gift, gift.treasure?.rewards);

export const HeroIllustrate_EnergeBoxNumber = (gift: proto.HeroGiftInfo): number =>
  unused(gift, gift.energy?.rewards);

export const HeroIllustrate_checkSkyNetRed = (gift: proto.HeroGiftInfo): boolean =>
  isRunning(gift) && (gift.skynet?.leftRewardCount ?? 0) > 0;

export const HeroIllustrate_checkTreasureRed = (gift: proto.HeroGiftInfo): boolean =>
  HeroIllustrate_KeyNumber(gift) > 0;

export const HeroIllustrate_checkEnergyBoxRed = (gift: proto.HeroGiftInfo): boolean =>
  HeroIllustrate_EnergeBoxNumber(gift) > 0;

export const getEnergyBoxRewardQuality = (id: number): tab.ItemQuality | undefined =>
  tab.Data.HeroGiftEnergyBoxTable.find(({ ID }) => ID === id)?.Quality;
