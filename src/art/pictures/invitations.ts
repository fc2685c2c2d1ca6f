import type { PictureData } from "@/engine";
import { icon, solid } from "../shapes";
import { palette } from "../style";

export default {
  /** A place that a friend can take. */
  "InviteFriends/add": icon((pen) =>
    solid(pen, "M40 14H60V40H86V60H60V86H40V60H14V40H40Z", palette.green, [14, 86]),
  ),
} satisfies Record<string, PictureData>;
