import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Offers the cups back that a lost fight has cost. */
export class FailNotDownScore extends PopLayer {
  /** How many adverts were watched for lost cups today. */
  static watchADTimes = 0;
  /** What the last ranked fight has cost; 0 after a win. */
  static changeCup = 0;
}
