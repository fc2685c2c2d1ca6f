import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { comingPage } from "./kit/comingPage";

export default comingPage(BattleLayer, "战斗");
