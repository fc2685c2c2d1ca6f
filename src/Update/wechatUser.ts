import { askHost, events, screen, wechat } from "@/engine";

/** Raised when the player lets the game know their name and picture. */
export const USER_INFO_GRANTED = "scope.userInfo";

const granted = () => events.emit(USER_INFO_GRANTED, true);

/** Keeps the screen on and asks for the player's name, in the WeChat host alone. */
export function prepareWechat(): void {
  askHost(() => wechat()?.setKeepScreenOn?.({ keepScreenOn: true }));
  askHost(() =>
    wechat()?.getSetting?.({
      success({ authSetting }) {
        if (authSetting[USER_INFO_GRANTED]) return;
        wechat()?.authorize?.({ scope: USER_INFO_GRANTED, success: granted, fail: askByTouch });
      },
    }),
  );
}

/** Who refused is asked once more, by their first touch anywhere. */
function askByTouch(): void {
  askForUserInfo(0, 0, screen.width, screen.height, (isGranted) => {
    if (isGranted) granted();
  });
}

/** The player is asked when they touch that part of the screen, once. */
export function askForUserInfo(
  left: number,
  top: number,
  width: number,
  height: number,
  answered: (granted: boolean) => void,
): void {
  const button = askHost(() =>
    wechat()?.createUserInfoButton?.({
      type: "text",
      text: "",
      style: {
        left,
        top,
        width,
        height,
        lineHeight: height,
        backgroundColor: "#00000000",
        color: "#ffffff",
        textAlign: "center",
        fontSize: 20,
      },
    }),
  );
  button?.onTap(({ userInfo }) => {
    answered(userInfo !== undefined);
    button.destroy();
  });
}
