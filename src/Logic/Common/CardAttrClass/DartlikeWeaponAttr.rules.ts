import { AttackAttr } from "./AttackAttr.rules";

/** Thrown weapons hit as hard as a blow; only their name and icon differ. */
export class DartlikeWeaponAttr extends AttackAttr {}
