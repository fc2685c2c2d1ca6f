import { offerRestart, startView } from "@/engine/view";
import { startClient } from "./start";

offerRestart("有内容没有加载成功，重新进入游戏吗？");
await startView();
await startClient();
