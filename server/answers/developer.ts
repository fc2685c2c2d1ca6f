import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { heldOut } from "../occasions";
import { countEachDeed } from "../players/deeds";
import { ladder } from "../robots";
import { settings } from "../settings";

/** Held together with a robot: enough for all that asks for it. */
const MANY_WAVES = 1000;

/**
 * "1 5000" gives 5000 of the item 1, which is gold. "0 1440" moves the clock on by so many minutes,
 * for everybody. "task 50" counts 50 of all that tasks can ask for.
 */
answer(Ptl.SimpleGmReq, ({ content }, player, world) => {
  const [what = "", number] = content.trim().split(/\s+/);
  const count = Number(number);
  if (!settings.developer || !Number.isSafeInteger(count) || count <= 0) return;
  if (what === "task") {
    countEachDeed(player, count);
    for (const { fighter } of ladder().slice(0, count)) heldOut.happen(player, MANY_WAVES, fighter);
  } else if (what === "0") world.moveClock(60 * count);
  else player.add({ [what]: count });
});
