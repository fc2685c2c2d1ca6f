import { ROUNDING } from "../clock";
import { FRAME_RATE } from "../frame";
import type { FigureLook, FigurePiece } from "../Look";
import { Asset } from "../resource/Asset";
import type { Picture } from "../resource/Picture";
import { type KeyFrame, numberAt } from "./keyFrames";

/** A joint that pieces, other bones and nodes hang on. */
interface Bone {
  /** Given before this one; without it, the bone hangs on the figure itself. */
  readonly parent?: string;
  readonly x?: number;
  readonly y?: number;
  /** 0 for what only some animations bring out. */
  readonly opacity?: number;
}

/** A picture, centered on its place on a bone. */
export interface Piece {
  readonly bone: string;
  readonly picture: Picture;
  readonly x?: number;
  readonly y?: number;
  readonly scale?: number;
  readonly angle?: number;
}

/** How far a bone is from where it rests. Scales are factors, opacity goes from 0 to 1. */
export interface BoneFrame extends KeyFrame {
  readonly x?: number;
  readonly y?: number;
  readonly scale?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly angle?: number;
  readonly opacity?: number;
}

export interface Movement {
  readonly duration: number;
  readonly bones: Readonly<Record<string, readonly BoneFrame[]>>;
}

export interface SkeletonParts {
  readonly bones: Readonly<Record<string, Bone>>;
  /** In drawing order. */
  readonly pieces: Readonly<Record<string, Piece>>;
  readonly animations: Readonly<Record<string, Movement>>;
  /** Other pictures for some of the pieces. */
  readonly skins?: Readonly<Record<string, Readonly<Record<string, Picture>>>>;
}

type Place = Readonly<Omit<FigurePiece, "picture">>;

/** How a figure stands at one moment: reckoned once somebody looks, which for most nobody does. */
class Pose implements FigureLook {
  readonly kind = "figure";
  private knownBones: ReadonlyMap<string, Place> | null = null;
  private knownPieces: readonly FigurePiece[] | null = null;

  constructor(
    private readonly parts: SkeletonParts,
    private readonly animation: string,
    private readonly time: number,
    private readonly skin: string,
  ) {}

  get bones(): ReadonlyMap<string, Place> {
    this.knownBones ??= this.placeBones();
    return this.knownBones;
  }

  get pieces(): readonly FigurePiece[] {
    this.knownPieces ??= this.placePieces();
    return this.knownPieces;
  }

  private placeBones(): Map<string, Place> {
    const { parts, animation, time } = this;
    const movement = parts.animations[animation]?.bones ?? {};
    const bones = new Map<string, Place>();
    for (const [name, bone] of Object.entries(parts.bones)) {
      bones.set(name, within(bones.get(bone.parent ?? ""), placeOf(bone, movement[name], time)));
    }
    return bones;
  }

  private placePieces(): FigurePiece[] {
    const { parts, bones } = this;
    const pictures = parts.skins?.[this.skin];
    return Object.entries(parts.pieces).map(([name, piece]) => {
      const { x = 0, y = 0, scale = 1, angle = 0 } = piece;
      const own = { x, y, scaleX: scale, scaleY: scale, angle, opacity: 255 };
      const picture = pictures?.[name] ?? piece.picture;
      return { ...within(bones.get(piece.bone), own), picture };
    });
  }
}

/** A figure of pictures on bones, and the ways in which it can move. */
export class SkeletonData extends Asset {
  private readonly poses = new Map<string, Pose[]>();

  constructor(readonly parts: SkeletonParts) {
    super();
  }

  /** The pose of the nearest frame, made once for all figures that come to stand like this. */
  sharedPoseAt(animation: string, time: number, skin: string): Pose {
    const key = `${animation} ${skin}`;
    let poses = this.poses.get(key);
    if (!poses) {
      poses = [];
      this.poses.set(key, poses);
    }
    const duration = this.parts.animations[animation]?.duration ?? 0;
    const frame = Math.ceil((time - ROUNDING) * FRAME_RATE);
    poses[frame] ??= this.poseAt(animation, Math.min(frame / FRAME_RATE, duration), skin);
    return poses[frame];
  }

  poseAt(animation: string, time: number, skin: string): Pose {
    return new Pose(this.parts, animation, time, skin);
  }
}

function placeOf(bone: Bone, frames: readonly BoneFrame[] = [], time: number): Place {
  const scale = numberAt(frames, "scale", time) ?? 1;
  return {
    x: (bone.x ?? 0) + (numberAt(frames, "x", time) ?? 0),
    y: (bone.y ?? 0) + (numberAt(frames, "y", time) ?? 0),
    scaleX: scale * (numberAt(frames, "scaleX", time) ?? 1),
    scaleY: scale * (numberAt(frames, "scaleY", time) ?? 1),
    angle: numberAt(frames, "angle", time) ?? 0,
    opacity: 255 * (numberAt(frames, "opacity", time) ?? bone.opacity ?? 1),
  };
}

/** Squashing a bone turns nothing askew, so that every piece stays a plain picture. */
function within(outer: Place | undefined, inner: Place): Place {
  if (!outer) return inner;
  const radians = (outer.angle * Math.PI) / 180;
  const x = inner.x * outer.scaleX;
  const y = inner.y * outer.scaleY;
  return {
    x: outer.x + x * Math.cos(radians) - y * Math.sin(radians),
    y: outer.y + x * Math.sin(radians) + y * Math.cos(radians),
    scaleX: outer.scaleX * inner.scaleX,
    scaleY: outer.scaleY * inner.scaleY,
    angle: outer.angle + inner.angle,
    opacity: (outer.opacity * inner.opacity) / 255,
  };
}
