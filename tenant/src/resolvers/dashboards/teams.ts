import type { Data } from '../../data/data.ts'
import type { Member } from '../../data/members.ts'

/** Who reports to a member. */
export const reportsOf = ({ members }: Data, managerId: number) =>
  members.filter(({ managerIds, disabled }) => managerIds.includes(managerId) && !disabled)

/** With those who report to them, and so on. Two may be each other's managers. */
export function allBelow(data: Data, managerId: number) {
  const found = new Set<Member>()
  const add = (id: number) => {
    for (const member of reportsOf(data, id)) {
      if (found.has(member) || member.id === managerId) continue
      found.add(member)
      add(member.id)
    }
  }
  add(managerId)
  return [...found]
}
