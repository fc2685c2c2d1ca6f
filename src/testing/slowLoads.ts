import { vi } from "vitest";
import * as engine from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";

/** Scenes and the figures of fights take so many seconds to load, as on a slow device. */
export function slowLoads(seconds: () => number): void {
  const wait = () => new Promise<void>((resolve) => engine.after(seconds(), resolve));
  const { loadScene } = engine;
  const spy = vi.spyOn(engine, "loadScene").mockImplementation(async (...args) => {
    await wait();
    // It would keep every scene.
    spy.mockClear();
    return loadScene(...args);
  });
  const loader = FightLoader.Instance;
  const { loadByResMap } = loader;
  vi.spyOn(loader, "loadByResMap").mockImplementation(async (...args) => {
    await wait();
    await loadByResMap(...args);
  });
}
