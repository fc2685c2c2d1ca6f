import type { Skeleton } from "@/engine";

/** Lets light and stars burst out behind what the player gets, in the color of its quality. */
export function shine(light: Skeleton, quality = 0): void {
  light.setData(`spine/light/${Math.max(0, quality)}`);
  light.play("idle1");
  light.queue("idle1_2", true);
}
