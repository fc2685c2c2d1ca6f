let frames = 0;

/** Counts up with each frame; work set up within a frame can tell that it is not due yet. */
export function frameNumber(): number {
  return frames;
}

export function countFrame(): void {
  frames++;
}
