import { prefab } from "@/engine";
import { TitleItemPrefab } from "@/Logic/PlayerInfo/TitleItemPrefab";

/** Titles have no badges yet. */
export default prefab(TitleItemPrefab, {}, () => ({}));
