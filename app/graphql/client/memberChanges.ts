import { type FieldFunctionOptions, type FieldPolicy, makeVar, type Reference, type StoreObject } from '@apollo/client'

/** What becomes of one member of a room. */
export interface MemberChange {
  roomId: number
  userId: number
  /** Whether they own the room from now on. Without it, they leave. */
  isAdmin?: boolean
}

type Member = StoreObject & { id: number }
/** Each list holds its members itself: they have no record of their own. */
export type Members = readonly Member[]
export type Owners = readonly (StoreObject | Reference)[]
export type UserListAnswer = StoreObject & { userList: Members | null }

/**
 * Changes that the server hasn't answered yet. They are laid over what the cache holds, each time that this is read: so
 * pages and news that come meanwhile show as well, and a refusal takes back its one change from the list as it is by then.
 */
export const pendingMemberChanges = makeVar<readonly MemberChange[]>([])

const lay = <Held>(held: Held, roomId: unknown, apply: (held: NonNullable<Held>, change: MemberChange) => Held) =>
  pendingMemberChanges().reduce(
    (before, change) => (before && change.roomId === roomId ? apply(before, change) : before),
    held,
  )

export const changeMembers = (members: Members, { userId, isAdmin }: MemberChange): Members =>
  isAdmin === undefined
    ? members.filter(({ id }) => id !== userId)
    : members.map((member) => (member.id === userId ? { ...member, isRoomAdmin: isAdmin } : member))

export const changeUserList = (answer: UserListAnswer, change: MemberChange): UserListAnswer => ({
  ...answer,
  userList: answer.userList && changeMembers(answer.userList, change),
})

export function changeOwners(
  owners: Owners,
  { userId, isAdmin }: MemberChange,
  readField: FieldFunctionOptions['readField'],
): Owners {
  const others = owners.filter((owner) => readField('id', owner) !== userId)
  const member = isAdmin && readField<Members>('members')?.find((each: Member) => each.id === userId)
  if (!member) return others
  const { id, displayName, avatarSrc, alias } = member
  return [...others, { __typename: 'User', id, displayName, avatarSrc, alias }]
}

export const readMembers: FieldPolicy<Members>['read'] = (members, { readField }) =>
  lay(members, readField('id'), changeMembers)

export const readOwners: FieldPolicy<Owners>['read'] = (owners, { readField }) =>
  lay(owners, readField('id'), (held, change) => changeOwners(held, change, readField))

export const readUserList: FieldPolicy<UserListAnswer>['read'] = (answer, { args }) =>
  lay(answer, args?.input?.id, changeUserList)
