import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Tells about a core. */
export class CoreInfoViewNode extends PopLayer {
  setView(_coreId: number): void {}
}
