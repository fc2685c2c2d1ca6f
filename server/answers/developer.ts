import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { countEachDeed } from "../players/deeds";
import { settings } from "../settings";

/**
 * "1 5000" gives 5000 of the item 1, which is gold. "0 1440" moves the clock on by so many minutes,
 * for everybody. "task 50" counts 50 of all that tasks can ask for.
 */
answer(Ptl.SimpleGmReq, ({ content }, player, world) => {
  const [what = "", number] = content.trim().split(/\s+/);
  const count = Number(number);
  if (!settings.developer || !Number.isSafeInteger(count) || count <= 0) return;
  if (what === "task") countEachDeed(player, count);
  else if (what === "0") world.moveClock(60 * count);
  else player.add({ [what]: count });
});
