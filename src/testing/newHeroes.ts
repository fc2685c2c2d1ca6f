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
    names.push(popup.heroname.text);
    tap("btn_exit_uplv");
  }
}
