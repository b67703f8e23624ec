import { mapValues, pickBy } from 'es-toolkit'
import type { Caller } from '../context.ts'
import type { Data } from '../data/data.ts'
import type { Member } from '../data/members.ts'
import { isAtLeast } from './accountRights.ts'
import { valueNow } from './fileNow.ts'

/** What a resolver gets as its third argument. */
export interface Reader extends Caller {
  data: Data
}
type Level = Member['adminLevel']

const isReadBy = (level: Level, { data, userId }: Reader) => {
  const reader = data.members.find(({ id }) => id === userId)
  return reader !== undefined && isAtLeast(reader, level)
}

/** The addresses that the member shows; all of them for the member and for administrators. */
export const addressesFor = ({ id, emails }: Pick<Member, 'id' | 'emails'>, reader: Reader) =>
  id === reader.userId || isReadBy('team', reader)
    ? emails
    : emails.filter(({ valid, showInProfile }) => valid && showInProfile)

/** Nothing else than an address is known of those who are no members. */
export const emailFor = (member: Pick<Member, 'email'> & Partial<Member>, reader: Reader) =>
  member.emails
    ? addressesFor(member as Member, reader)
        .map(({ address }) => address)
        .join(',')
    : member.email

/** Fields that aren't for everybody are for administrators of the whole tenant, and not even for their member. */
export const isOpenField = ({ forms }: Data, { form }: Pick<Member, 'form'>, name: string) =>
  forms.find(({ id }) => id === form.id)?.fields.some((field) => field.name === name && field.security === 'all') ??
  false

/** The fields of a member that depend on who asks, wherever in an answer the member stands. */
export const fieldsByReader = {
  email: emailFor,
  emails: addressesFor,
  customFormFields(member: Member, reader: Reader) {
    const { data } = reader
    const isAll = isReadBy('app', reader)
    const isSeen = (_: unknown, name: string) => isAll || isOpenField(data, member, name)
    const seen = pickBy(member.customFormFields, isSeen) as Member['customFormFields']
    return mapValues(seen, ({ name, value }) => ({ name, value: valueNow(data, value) }))
  },
}
