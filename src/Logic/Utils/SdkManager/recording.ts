import { askHost, douyin } from "@/engine";
import { operator } from "@/Update/operator";

/* Records fights for the player to show. Only the Douyin host can. */

/** Seconds. */
const LONGEST = 30;

enum Recording {
  Failed = -1,
  None,
  Running,
  Ready,
}

let _recoredVideoFlag: number = Recording.None;
let _tikTokRecoredVideoPaht = "";

const recorder = () => askHost(() => douyin()?.getGameRecorderManager?.());

/** Once a host: it goes on listening. */
export function initRecorder(): void {
  const host = recorder();
  if (!host) return;
  const failed = () => setRecoreVideoFlag(Recording.Failed);
  host.onStop(({ videoPath }) => {
    _tikTokRecoredVideoPaht = videoPath;
    setRecoreVideoFlag(Recording.Ready);
  });
  host.onError(failed);
  host.onInterruptionBegin(() => {
    failed();
    host.pause();
  });
  host.onInterruptionEnd(() => host.resume());
}

export function BeginRecoreVideo(): void {
  if (!douyin()) return;
  setRecoreVideoFlag(Recording.Running);
  askHost(() => recorder()?.start({ duration: LONGEST }));
}

/** Once: the host takes a second time for a failure. */
export function StopRecoreVideo(): void {
  if (_recoredVideoFlag === Recording.Ready) return;
  askHost(() => recorder()?.stop());
}

/** -1: failed, 0: nothing recorded, 1: recording, 2: there is a video. */
export function getRecoreVideoFlag(): number {
  return _recoredVideoFlag;
}

export function setRecoreVideoFlag(flag: number): void {
  _recoredVideoFlag = flag;
}

export function GetRecoreVideoPath(): string {
  return _tikTokRecoredVideoPaht;
}

export function ShareVideo(shared: () => void, failed?: () => void): void {
  const { gameName } = operator;
  askHost(() =>
    douyin()?.shareAppMessage?.({
      channel: "video",
      title: gameName,
      desc: gameName,
      imageUrl: "",
      templateId: "",
      query: "",
      extra: {
        videoPath: _tikTokRecoredVideoPaht,
        videoTopics: [gameName],
        withVideoId: true,
      },
      success: shared,
      fail: failed,
    }),
  );
}
