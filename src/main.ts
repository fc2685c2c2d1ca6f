import { offerRestart, startView } from "@/engine/view";
import { operator } from "@/Update/operator";
import { startClient } from "./start";

document.title = operator.gameName;
offerRestart("有内容没有加载成功，重新进入游戏吗？");
await startView();
await startClient();
