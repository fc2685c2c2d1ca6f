/*
 * Shows the ladder and its popups in chosen states without a server. ladder makes up the data from
 * the game's tables, and open logs in, prepares the manager and hands that data to the window as
 * the server's answer would. The samples at the end pick a level or add a popup or an effect on
 * top.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { ManagerRainbowTask } from "./ManagerRainbowTask";

const { Open, Reward, HaveReward, UnOpen } = proto.TaskState;

/** The season's ladder for a player who works on a level, with all rewards below it but the last taken. */
function ladder(running: number, isBought: boolean): proto.RainbowInfoData[] {
  // One entry for each row of the reward table, with the row's index as the level.
  return tab.Data.RainbowTaskRewardTable.map((reward, level) => {
    const tasks = tab.Data.RainbowTaskTable.filter(({ Level }) => Level === level);
    // Varies the choice from level to level: level 5 with three tasks takes index 5 % 3 = 2. A
    // level without tasks would fail at task.ID.
    const task = tasks[level % tasks.length]!;
    // With level 5 running, levels 0 to 3 are taken, 4 waits to be claimed, and 5 and above are
    // closed.
    const rewardState = level < running - 1 ? HaveReward : level < running ? Reward : UnOpen;
    const slot = (rewardType: tab.RewardType, rewardId: number, rewardCount: number) =>
      new proto.RainbowRewardData({
        rewardInfo: new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount }),
        rewardState,
      });
    const left = slot(reward.LeftRewardType, reward.LeftRewardID, reward.LeftRewardCount);
    // Without the upgrade the left side is closed at every level, whatever the right side shows.
    if (!isBought) left.rewardState = UnOpen;
    // Levels below the running one have their full score and the others half, rounded down: 2 of
    // 5. The running level is open but not finished.
    return new proto.RainbowInfoData({
      data: new proto.RainbowTaskData({
        UUId: `task${level}`,
        taskId: task.ID,
        state: level > running ? UnOpen : Open,
        score: level < running ? task.FinishCondition : Math.floor(task.FinishCondition / 2),
      }),
      leftReward: left,
      rightReward: slot(reward.RightRewardType, reward.RightRewardID, reward.RightRewardCount),
    });
  });
}

async function open(running: number, isBought = false) {
  logIn({ gold: 800, diamond: 360 });
  const manager = ManagerRainbowTask.getInstance();
  // Clears what an earlier sample left in the manager.
  manager.beginAnew();
  // The flag says that the upgrade is still for sale, hence the negation. It has to be saved
  // before initData, which reads it to choose the button.
  manager.saveUpLvTask(!isBought);
  // Twelve days and two hours from now, in seconds.
  manager.saveTaskOverUTC(getServerUtcTime() + 12 * 86400 + 7200);
  manager.saveLeftWatchAdCount(2);
  const layer = await openPopup("prefab/RainbowTaskLayer", { showAction: false });
  layer?.initData(ladder(running, isBought));
  return layer;
}

async function refresh(isFree: boolean): Promise<void> {
  await open(5);
  // Saved after open and before the popup's initData, which picks its version by this flag.
  ManagerRainbowTask.getInstance().saveCanFreeRefreshTask(isFree);
  const popup = await openPopup("prefab/RainbowTaskRefreshTask", { showAction: false });
  // Matches the id that ladder gives to level 5, the running one.
  popup?.initData("task5", 5);
}

export default {
  "the first level": () => open(0),
  "some levels up": () => open(5),
  "left rewards bought": () => open(5, true),
  "near the top": () => open(38, true),
  "a level opens": async () => {
    await open(1);
    // Level 1 is the running one here, so the effect plays on a level that is really open.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyPlayOpenTaskEffect, 1);
  },
  help: async () => (await open(0))?.node_help_info.toggle(),
  "finish at once": async () => {
    await open(5);
    const popup = await openPopup("prefab/RainbowTaskImmFinishPop", { showAction: false });
    popup?.initData("task5", 5);
  },
  "finished at once": async () => {
    await open(5);
    const effect = await openPopup("prefab/ImmFinishRainbowTaskEffect", { showAction: false });
    effect?.initData(5);
  },
  "replace a task for free": () => refresh(true),
  "replace a task for an advert": () => refresh(false),
} satisfies Samples;
