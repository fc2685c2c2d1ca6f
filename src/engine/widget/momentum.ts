/*
 * How a scrolled content moves along one axis. Places count from 0, where it shows its start,
 * to `room`, where it shows its end; beyond these it can be pulled, and comes back.
 */

/** Beyond its ends a content follows the finger less and less, and never further than this. */
const MOST_BEYOND = 200;
/** Seconds in which a content that runs free loses most of its speed. */
const SLOWING = 0.325;
/** The higher, the faster it comes back from beyond its ends. */
const STIFFNESS = 14;
/** What nobody sees moving has come to rest: units a second, and units. */
const STILL = 10;
const CLOSE = 0.5;

interface Motion {
  readonly place: number;
  readonly speed: number;
}

export function nearestInside(place: number, room: number): number {
  return Math.min(room, Math.max(0, place));
}

/** Where the finger takes the content. Moved back, it brings it back the same way. */
export function pull(place: number, distance: number, room: number): number {
  return bend(bend(place, room, fingerFor) + distance, room, shownFor);
}

function bend(place: number, room: number, curve: (beyond: number) => number): number {
  const inside = nearestInside(place, room);
  return inside + Math.sign(place - inside) * curve(Math.abs(place - inside));
}

const shownFor = (finger: number) => MOST_BEYOND * (1 - Math.exp(-finger / MOST_BEYOND));
const fingerFor = (shown: number) =>
  -MOST_BEYOND * Math.log(1 - Math.min(0.99, shown / MOST_BEYOND));

/** The next moment of a content that nobody holds. At rest its speed is 0. */
export function glide(motion: Motion, room: number, dt: number): Motion {
  const inside = nearestInside(motion.place, room);
  return motion.place === inside ? slowDown(motion, room, dt) : springBack(motion, inside, dt);
}

function slowDown({ place, speed }: Motion, room: number, dt: number): Motion {
  const left = speed * Math.exp(-dt / SLOWING);
  // Bent, so that even a long frame takes it only so far beyond its end.
  return { place: bend(place + (speed - left) * SLOWING, room, shownFor), speed: settled(left) };
}

/** A damped spring, exact for frames of any length. */
function springBack({ place, speed }: Motion, inside: number, dt: number): Motion {
  const beyond = place - inside;
  const drive = speed + STIFFNESS * beyond;
  const decay = Math.exp(-STIFFNESS * dt);
  const next = (beyond + drive * dt) * decay;
  const left = (speed - STIFFNESS * drive * dt) * decay;
  const back = Math.abs(next) < CLOSE || next * beyond < 0;
  return back ? { place: inside, speed: settled(left) } : { place: inside + next, speed: left };
}

const settled = (speed: number) => (Math.abs(speed) < STILL ? 0 : speed);
