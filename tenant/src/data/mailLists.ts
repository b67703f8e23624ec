/*
 * Makes up the lists of blocked senders and of addresses that get no more mail, the latter derived
 * from the members.
 */
import type { Member } from './members.ts'

export interface SuppressedEmail {
  emailId: number
  email: string
  /** Whom the address belongs to, if anybody. */
  userId?: number
}

export const createBlacklist = () => [
  { id: 1, text: '@spam.example', type: 'domain', deleted: false },
  { id: 2, text: 'lottery@prizes.example', type: 'email', deleted: false },
  { id: 3, text: 'harbour@kiel.example', type: 'email', deleted: true },
]

const SUPPRESSED = 250

/** Addresses that members had once, and that of somebody unknown. */
export const createSuppressedEmails = (members: Member[]): SuppressedEmail[] =>
  Array.from({ length: SUPPRESSED }, (_, index) => {
    const emailId = index + 1001
    if (index === 2) return { emailId, email: 'crew@shipyard.example' }
    const { id, username } = members[index % members.length]!
    // Once all members have had a turn, the next round takes the year before, so nobody gets the
    // same address twice. With 152 members, places 0 to 151 give 2024 and the rest 2023.
    const year = 2024 - Math.floor(index / members.length)
    return { emailId, email: `${username.toLowerCase()}@${year}.nordlicht.example`, userId: id }
  })
