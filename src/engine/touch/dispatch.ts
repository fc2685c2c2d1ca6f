/*
 * Where the view, or a test, reports touches. Points are in the scene's space.
 */
export function touchStart(_id: number, _x: number, _y: number): void {}
export function touchMove(_id: number, _x: number, _y: number): void {}
export function touchEnd(_id: number, _x: number, _y: number): void {}
/** The host took the touch away. */
export function touchCancel(_id: number): void {}
