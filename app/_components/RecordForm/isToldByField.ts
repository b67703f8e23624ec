import { UnreadableField } from 'kits/react-tools/HeldBack'

/** A field that holds up the save says why by itself, as long as it can be seen. */
export const isToldByField = (failure: unknown): failure is UnreadableField =>
  failure instanceof UnreadableField && failure.isWithinReach()
