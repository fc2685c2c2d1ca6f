import { DeckLayer } from "@/Logic/DeckLayer/DeckLayer";
import { comingPage } from "./kit/comingPage";

export default comingPage(DeckLayer, "英雄");
