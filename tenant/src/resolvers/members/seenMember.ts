import { mapValues, pickBy } from 'es-toolkit'
import type { Caller } from '../../context.ts'
import type { Data } from '../../data/data.ts'
import type { Member } from '../../data/members.ts'
import { isAdministrator } from '../accountRights.ts'
import { valueNow } from '../fileNow.ts'
import { maySeeRoom } from '../rooms/roomAccess.ts'

/** What a resolver gets as its third argument. */
export interface Reader extends Caller {
  data: Data
}

/** The addresses that the member shows; all of them for the member and for administrators. */
export const addressesFor = ({ id, emails }: Pick<Member, 'id' | 'emails'>, { data, userId }: Reader) =>
  id === userId || isAdministrator(data, userId, 'team')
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
  forms
    .find(({ id }) => id === form.id)
    ?.fields.some((field) => field.name === name && (field.security ?? 'all') === 'all') ?? false

const roomsFor = ({ data, userId }: Reader) =>
  [...data.rooms, ...data.chats].filter((room) => maySeeRoom(data, room, userId))

/** What members are asked for beyond their records, and what of these depends on who asks. */
export const memberFields = {
  localAuth: ({ authType }: Member) => !authType,
  groups: ({ groupIds }: Member, { data }: Reader) => data.groups.filter(({ id }) => groupIds.includes(id)),
  subscribed: ({ followerIds }: Member, { userId }: Reader) => followerIds.includes(userId),
  roomsIdsAdminOf: ({ id: memberId }: Member, reader: Reader) =>
    roomsFor(reader)
      .filter(({ ownerIds }) => ownerIds.includes(memberId))
      .map(({ id }) => id),
  homefeedRoomIds: ({ homefeedRoomIds }: Member, reader: Reader) =>
    roomsFor(reader)
      .map(({ id }) => id)
      .filter((id) => homefeedRoomIds.includes(id)),
  email: emailFor,
  emails: addressesFor,
  customFormFields(member: Member, { data, userId }: Reader) {
    const isAll = isAdministrator(data, userId)
    const isSeen = (_: unknown, name: string) => isAll || isOpenField(data, member, name)
    const seen = pickBy(member.customFormFields, isSeen) as Member['customFormFields']
    return mapValues(seen, (field) => field && { ...field, value: valueNow(data, field.value) })
  },
}
