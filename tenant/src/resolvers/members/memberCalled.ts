import type { Data } from '../../data/data.ts'
import type { Member } from '../../data/members.ts'

/** Whether an address leads to the member. One that isn't confirmed may be anybody's, and even somebody's user name. */
export const hasAddress = ({ emails }: Pick<Member, 'emails'>, text: string) =>
  emails.some(({ valid, address }) => valid && address.toLowerCase() === text.trim().toLowerCase())

/** Whoever a typed or pasted text means, which may be a name or an address. */
export const memberCalled = ({ members }: Data, text: string) =>
  members.find(
    (member) =>
      hasAddress(member, text) ||
      [member.displayName, member.username].some((name) => name.toLowerCase() === text.trim().toLowerCase()),
  )
