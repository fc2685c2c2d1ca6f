import { proto } from "@/Protocol/client_protocol";

const NESTS = 6;

type Product = Partial<proto.FarmProductInfo> | null;

export interface Farmland extends Partial<proto.FarmBaseInfo> {
  /** From the first nest on; null for an empty one, as are all that are left out. */
  products?: readonly Product[];
}

/** A farm as the server tells of it, for samples, too. */
export function farmOf({ products = [], ...baseInfo }: Farmland = {}): proto.FarmInfo {
  return new proto.FarmInfo({
    baseInfo: new proto.FarmBaseInfo({ farmLevel: 10, ...baseInfo }),
    farmSlotList: Array.from({ length: NESTS }, (_, i) => nestOf(i + 1, products[i])),
  });
}

export function nestOf(slotID: number, product?: Product): proto.FarmSlot {
  const info = product ? new proto.FarmProductInfo({ productID: 1, ...product }) : null;
  return new proto.FarmSlot({ slotID, info });
}
