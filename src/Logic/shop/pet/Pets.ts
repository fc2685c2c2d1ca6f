import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { damageOfAllPets } from "./pet.rules";

/** Where a pet is looked at from. */
export enum CheckPetInfoFromView {
  none = 0,
  shop = 1,
  decklayer = 2,
  arenaShop = 3,
  activity = 4,
}

/** How far the player has come with a pet. */
export enum PetDetailViewNode_Step {
  unkown = 0,
  exist = 1,
  using = 2,
}

type Pet = tab.PetTable;

const itemOf = ({ ID }: Pet): proto.ItemData | undefined =>
  Role.Instance.RoleItemAtrr.getItemByStaticID(ID);

const { CTI_PetFood } = proto.ConstItemID;

const countFood = (): number => Role.Instance.RoleItemAtrr.getItemCount(CTI_PetFood);

/** The player's pets: which there are, which one fights, and what they still need. */
export class Pets {
  /** What the last look at the inventory found. */
  petFoodCnt = 0;
  petNum = 0;

  constructor() {
    const { LocalMsg_UpdateItemData, LocalMsg_Refresh_ItemAttr, localMsg_PetRed_ChackNew } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_UpdateItemData, this.onItemsChanged, this);
    Net.listenLoaclMessage(LocalMsg_Refresh_ItemAttr, this.onItemsRead, this);
    Net.listenLoaclMessage(localMsg_PetRed_ChackNew, this.checkPetRed, this);
  }

  getPetListToBuy(): Pet[] {
    return tab.Data.PetTable.filter(({ GetWay }) => GetWay === tab.PetGetWay.PetGetWay_Shop);
  }

  getOwnPets(): Pet[] {
    return tab.Data.PetTable.filter(itemOf);
  }

  getUnownPets(): Pet[] {
    return tab.Data.PetTable.filter((pet) => !itemOf(pet));
  }

  /** By the ids of their items, like the next. */
  req_Msg_SetPetReq(UUID: string): void {
    Net.requestOnce(Ptl.SetPetReq, { UUID });
  }

  req_Msg_PetLevelUpReq(petUuid: string): void {
    Net.requestOnce(Ptl.PetLevelUpReq, { petUuid });
  }

  getPetStep(pet: Pet): PetDetailViewNode_Step {
    const item = itemOf(pet);
    if (!item) return PetDetailViewNode_Step.unkown;
    const isActive = item.id === Role.Instance.RoleData.petUUId;
    return isActive ? PetDetailViewNode_Step.using : PetDetailViewNode_Step.exist;
  }

  /** 0 at the top, and for a pet that the player doesn't have. */
  getPetUpgradeCost(pet: Pet): number {
    const item = itemOf(pet);
    return item ? (tab.Data.PetLevelTableByPetLv.getValue(item.level + 1)?.Cost ?? 0) : 0;
  }

  getPetCanUpgrade(pet: Pet): boolean {
    const cost = this.getPetUpgradeCost(pet);
    return cost > 0 && countFood() >= cost;
  }

  /** What all pets together add to the damage, in percent. */
  getAllPetDamageValue(): number {
    return damageOfAllPets(Role.Instance.RoleData.items);
  }

  // --- The red dot ---

  getPetRedKey(petId: number): string {
    return `${Role.Instance.ID}_PetRed_${petId}`;
  }

  /** The player has seen an owned pet among the others. */
  setCache(petId: number): void {
    storage.set(this.getPetRedKey(petId), "1");
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetRed_ChackNew);
  }

  getCache(key: string): number {
    return Number.parseInt(storage.get(key) ?? "", 10) || 0;
  }

  /** For a pet that is new, or can grow. */
  checkPetRed(): void {
    const isRed = tab.Data.PetTable.some((pet) =>
      this.getCache(this.getPetRedKey(pet.ID)) === 1 ? this.getPetCanUpgrade(pet) : itemOf(pet),
    );
    ReddotManager.getInstance().UpdateRedDot(RedDotType.PetRed_New, isRed);
  }

  private onItemsChanged(): void {
    const owned = this.getOwnPets();
    // A first pet fights at once.
    const [first] = owned.flatMap((pet) => itemOf(pet) ?? []);
    if (first && Role.Instance.RoleData.petUUId === "") this.req_Msg_SetPetReq(first.id);
    if (owned.length === this.petNum) return;
    this.petNum = owned.length;
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetRed_ChackNew);
  }

  private onItemsRead(): void {
    const count = countFood();
    if (count === this.petFoodCnt) return;
    this.petFoodCnt = count;
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetRed_ChackNew);
  }
}
