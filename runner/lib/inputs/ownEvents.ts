/** Phones give a tap to the innermost thing that takes one. */
export const ownEvents: object = {};
