/** Of a farm to which its owner has given none. */
export const USUAL_NAME = "孵化基地";
