import { PhraseError } from '~/_translate/PhraseError'

/** For a read that is answered without the record. */
export const isGone = new PhraseError('err_removed', 'This is gone, or not open to you.')
