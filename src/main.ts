import { offerRestart, startView } from "@/engine/view";
import { operator } from "@/Update/operator";
import { startClient } from "./start";

document.title = operator.gameName;
offerRestart("有内容没有加载成功，重新进入游戏吗？");
// With an `await` out here the build gives each screen a file more, which takes a trip of its own.
startView().then(startClient, (error) => {
  document.querySelector("p")!.textContent = "浏览器未开启图形加速（WebGL），无法进入游戏";
  throw error;
});
