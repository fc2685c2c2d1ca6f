import { tab } from "@/Table/table_gen";
import type { Gateway } from "./LoginData";

const { ServerFlag_Last, ServerFlag_New, ServerFlag_Normal } = tab.ServerFlag;

/** A tab of the picker and the servers on it. */
export interface ServerGroup {
  readonly tag: tab.ServerFlag;
  readonly list: readonly Gateway[];
}

/** Groups of digits count as numbers: 9 comes before 10. */
function bySvcGroup(a: Gateway, b: Gateway): number {
  const numbers = [a, b].map(({ SvcGroup }) => Number(SvcGroup || Number.NaN));
  const difference = (numbers[0] ?? 0) - (numbers[1] ?? 0);
  if (!Number.isNaN(difference)) return difference;
  return String(a.SvcGroup) < String(b.SvcGroup) ? -1 : 1;
}

/** Where the player has been, what is new, and then all servers, `pageSize` to a page. */
export function groupServers(gateways: readonly Gateway[], pageSize: number): ServerGroup[] {
  const all = [...gateways].sort(bySvcGroup);
  const last = all.filter(({ tag }) => tag === ServerFlag_Last).reverse();
  const played = all.filter(({ tag, lv }) => tag !== ServerFlag_Last && lv > 0);
  const recent = [...last, ...played.sort((a, b) => b.tag - a.tag)];
  const groups: ServerGroup[] = [
    { tag: ServerFlag_Last, list: recent },
    { tag: ServerFlag_New, list: all.filter(({ tag }) => tag === ServerFlag_New) },
  ];
  for (let start = 0; start < all.length; start += pageSize) {
    groups.push({ tag: ServerFlag_Normal, list: all.slice(start, start + pageSize) });
  }
  return groups.filter(({ list }) => list.length > 0);
}

/** "1-10服" for a page from "1服" to "10服". */
export function nameOfGroup({ tag, list }: ServerGroup): string {
  if (tag === ServerFlag_Last) return "最近登陆";
  if (tag === ServerFlag_New) return "推荐区服";
  const first = list[0]?.name ?? "";
  const last = list.at(-1)?.name ?? "";
  return list.length > 1 ? `${first.split("服")[0]}-${last}` : first;
}
