import { proto } from "@/Protocol/client_protocol";
import { clock } from "./clock";

export const MINUTE = 60;
/** When the selection of the knockout tournament begins: a fixed moment, to which tests set the clock. */
export const START = Date.UTC(2030, 0, 7) / 1000;

const time = (startTime: number[], OverTime: number) =>
  new proto.PeakMatchTime({
    startTime: startTime.map((minute) => START + minute * MINUTE),
    OverTime: START + OverTime * MINUTE,
  });

/** In minutes: selection 0 to 100, knockout to 500, finals to 900. */
export const times = () => ({
  selectTime: time([0], 100),
  outTime: time([200, 300, 400], 500),
  championTime: time([600, 700, 800], 900),
});

export const setTime = (minute: number, second = 0): void => {
  clock.startOfWallClock += (START + minute * MINUTE + second) * 1000 - clock.wall();
};
