import { PhraseError } from '~/_translate/PhraseError'
import { GONE } from '~/graphql/client/failurePhrase'

/** For a read that is answered without the record. */
export const isGone = new PhraseError(GONE.id, GONE.defaultText)
