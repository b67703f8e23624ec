import { isEmailAddress } from '~/_helpers/isEmailAddress'
import { PhraseError } from '~/_translate/PhraseError'

/** What was typed without the blanks around it, or a failure where that is no address. */
export function readEmailAddress(typed: string) {
  const address = typed.trim()
  if (!isEmailAddress(address)) throw new PhraseError('invalid_email_address', 'This is not an email address.')
  return address
}
