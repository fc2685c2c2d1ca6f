import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Tells a banned player how long the ban lasts. */
export class ForbidAlert extends PopLayer {
  /** Whole seconds since the epoch; 0 or less for a ban without end. */
  setView(_endTime: number): void {}
}
