import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { run, tap } from "./stage";

/** Closes one presentation of a new hero after the other, and answers whom they showed. */
export async function watchNewHeroes(): Promise<string[]> {
  const names: string[] = [];
  for (;;) {
    await run(0.8);
    const popup = GetPopLayer("prefab/GetNewCard")?.get(GetNewCard);
    if (!popup) return names;
    const exit = popup.node.find("btn_exit_uplv", true);
    if (!exit) continue;
    names.push(popup.heroname.text);
    tap(exit);
  }
}
