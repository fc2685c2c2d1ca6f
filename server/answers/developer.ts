import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { settings } from "../settings";

/** "1 5000" gives 5000 of the item 1, which is gold. */
answer(Ptl.SimpleGmReq, ({ content }, player) => {
  const [id = 0, count = 0] = content.split(" ").map(Number);
  if (settings.developer && count > 0) player.add({ [id]: count });
});
