/*
 * Tells the player in the lobby about a fight that ended while they were away. The answer to a
 * login may carry such a fight, which waits in lobbyNews until the main scene is there. That is
 * checked at once and again whenever a scene has loaded.
 */
import { runningScene } from "@/engine";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils/tips";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** A fight has ended while nobody could be told. */
export default function listen(): void {
  Net.listen(Ptl.LoginRsp, ({ missedFight }) => {
    // Where it is still on the screen, its result follows.
    if (!missedFight || FightInstance?.isReady) return;
    lobbyNews.missedFight = missedFight;
    tellInLobby(runningScene()?.name);
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.SceneLoaded, tellInLobby);
}

function tellInLobby(scene?: string): void {
  const { missedFight } = lobbyNews;
  if (scene !== "MainScene" || !missedFight) return;
  // Cleared before the tip is shown, so that the next loaded scene doesn't tell it again.
  lobbyNews.missedFight = null;
  const { isWin, changeCup } = missedFight;
  const outcome = isWin ? `胜利，奖杯+${changeCup}` : `失败，奖杯-${changeCup}`;
  ShowTipsOfCustomString(`你离线时，上一场对战已结束：${outcome}`);
}
