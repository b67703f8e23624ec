import { randomUUID } from 'node:crypto'
import type { TenantContext } from './context.ts'
import type { Member } from './data/members.ts'
import type { Mail } from './data/outbox.ts'

const HOUR = 3_600_000

export function sendMail({ data, events }: TenantContext, mail: Mail) {
  data.outbox.push(mail)
  events.publish('mail', mail)
}

/** A link by which the member can choose a new password, to be mailed to `email`. */
export function createResetLink({ data }: TenantContext, { id: memberId, username }: Member, email: string) {
  const token = randomUUID()
  const address = `${data.origin}/?${new URLSearchParams({ pw_token: token, username })}`
  data.resetLinks.push({ email, address, token, memberId, expires: Date.now() + HOUR })
  return address
}
