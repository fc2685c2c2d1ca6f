/*
 * Turns a task type into the matching call of mobile QQ and passes the outcome on through
 * callbacks. Success runs done; failure is logged and, where a refusal text is given, shown as a
 * tip. No state is kept here.
 */
import { askHost, mobileQQ } from "@/engine";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { QQClientTaskType } from "@/Table/enums";

const GROUP = "123456";

/** Has QQ do what a task asks for. `done` runs if the player went through with it. */
export function doTask(type: QQClientTaskType, done: () => void): void {
  // With the default empty text a refusal shows no tip.
  const answers = (refusal = "") => ({
    success() {
      console.log("QQ task done: ", type);
      done();
    },
    fail(error: unknown) {
      console.log("QQ task not done: ", type, error);
      if (refusal) ShowTipsOfCustomString(refusal);
    },
  });
  askHost(() => {
    // Where there is no qq object or it lacks the method, the optional calls give undefined and
    // neither callback runs.
    const qq = mobileQQ();
    switch (type) {
      case QQClientTaskType.QQClientTaskType_QQMessageSubscribe:
        return qq?.subscribeAppMsg?.({ subscribe: true, ...answers("订阅失败") });
      case QQClientTaskType.QQClientTaskType_QQSysSubscribe:
        return qq?.requestSubscribeSystemMessage?.({
          msgTypeList: ["SYS_MSG_TYPE_INTERACTIVE"],
          ...answers(),
        });
      case QQClientTaskType.QQClientTaskType_QQSign:
        return qq?.addColorSign?.(answers("添加失败"));
      case QQClientTaskType.QQClientTaskType_QQJoin:
        return qq?.openGroupProfile?.({ groupId: GROUP, ...answers() });
    }
  });
}
