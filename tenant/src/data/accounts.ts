import type { Data } from './data.ts'
import { type Account, createMember } from './members.ts'
import { portrait } from './portraits.ts'

/** A mailed link that leads to a new password; it counts once, until `expires`. */
export interface ResetLink {
  email: string
  address: string
  token: string
  memberId: number
  /** In ms since 1970. */
  expires: number
}

/** What somebody has to know to claim such an account. */
export const preparedAccounts = () => [
  {
    employeeId: '70001',
    displayName: 'Henrik Vold',
    dateOfBirth: '05/17/1990',
    email: 'henrik.vold@nordlicht.example',
    phone: '+49 40 555 0100',
  },
]

/** Takes in somebody who joins while the tenant runs. Like everybody else, they belong to the crew. */
export function addMember({ members, files, origin }: Data, account: Account) {
  const member = createMember(origin, { groupIds: [1], ...account }, members.length)
  members.push(member)
  files.set(`/cdn/members/${member.id}.svg`, { type: 'image/svg+xml', content: portrait(member) })
  return member
}
