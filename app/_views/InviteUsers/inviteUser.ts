import { isEmailAddress } from '~/_helpers/isEmailAddress'
import { PhraseError } from '~/_translate/PhraseError'
import { AdminLevel, adminLevelLabels } from '~/types/typesIndex'

/** One row of the list. */
export interface InviteUser {
  /** Tells rows apart: two may hold the same address. */
  key: number
  /** As typed. */
  email: string
  /** Well formed, and nobody's yet: checked for just this text. */
  isValidEmail: boolean
  /** The address is a member's: checked for just this text, too. */
  isMember?: boolean
  /** The others were sent, and this text stayed: it is no address. */
  isLeft?: boolean
  accountRole: AdminLevel
  firstName?: string
  lastName?: string
  /** Becomes an owner of the chosen rooms. */
  isRoomOwner?: boolean
}

export const defaultInviteUser: Omit<InviteUser, 'key'> = {
  email: '',
  isValidEmail: false,
  accountRole: AdminLevel.none,
}

/** Whether the server still has to say whose the address is. */
export const isToBeChecked = ({ email, isValidEmail, isMember }: InviteUser) =>
  !isValidEmail && !isMember && isEmailAddress(email.trim())

const isTaken = new PhraseError('invite_email_error', 'A member has this address already.')
const isSeveral = new PhraseError('invite_one_address', 'This wasn’t sent: each address needs a row of its own.')
const isIncomplete = new PhraseError('invite_no_address', 'This wasn’t sent: it isn’t a complete address.')

/** Why nobody can be invited by what stands in the row. Until the others are sent, it may only be unfinished. */
export function reasonOf({ email, isMember, isLeft }: InviteUser) {
  if (isMember) return isTaken
  if (!isLeft) return null
  return email.split('@').length > 2 ? isSeveral : isIncomplete
}

/** Nobody becomes a super administrator by an invitation. */
export const accountRoleOptions = [AdminLevel.none, AdminLevel.team, AdminLevel.app].map((value) => ({
  value,
  label: `AccountRole: ${adminLevelLabels[value]}`,
}))
