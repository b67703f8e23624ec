import { isEmailAddress } from '~/_helpers/isEmailAddress'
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

/** Nobody becomes a super administrator by an invitation. */
export const accountRoleOptions = [AdminLevel.none, AdminLevel.team, AdminLevel.app].map((value) => ({
  value,
  label: `AccountRole: ${adminLevelLabels[value]}`,
}))
