import { events, screen, wechat } from "@/engine";

/** Raised when the player lets the game know their name and picture. */
export const USER_INFO_GRANTED = "scope.userInfo";

const granted = () => events.emit(USER_INFO_GRANTED, true);

/** Keeps the screen on and asks for the player's name, in the WeChat host alone. */
export function prepareWechat(): void {
  const host = wechat();
  try {
    host?.setKeepScreenOn?.({ keepScreenOn: true });
    host?.getSetting?.({
      success({ authSetting }) {
        if (authSetting[USER_INFO_GRANTED]) return;
        host.authorize?.({ scope: USER_INFO_GRANTED, success: granted, fail: askByTouch });
      },
    });
  } catch (error) {
    console.log("wechat: ", error);
  }
}

/** Who refused is asked once more, by their first touch anywhere. */
function askByTouch(): void {
  const { width, height } = screen;
  const button = wechat()?.createUserInfoButton?.({
    type: "text",
    text: "",
    style: {
      left: 0,
      top: 0,
      width,
      height,
      lineHeight: height,
      backgroundColor: "#00000000",
      color: "#ffffff",
      textAlign: "center",
      fontSize: 20,
    },
  });
  button?.onTap(({ userInfo }) => {
    if (userInfo) granted();
    button.destroy();
  });
}
