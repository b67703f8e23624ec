import { PhraseError } from '~/_translate/PhraseError'

/** Why no window has opened. Browsers tell that by not returning one. */
export const windowHeldBack = new PhraseError(
  'window_held_back',
  'Your browser has held the new window back. Try again.',
)
