import type { ApolloCache } from '@apollo/client'
import {
  changeMembers,
  changeOwners,
  changeUserList,
  type MemberChange,
  type Members,
  type Owners,
  pendingMemberChanges,
  type UserListAnswer,
} from '~/graphql/client/memberChanges'
import { changeRoom, type FieldChanges } from './changeRoom'

/** Has the cache keep a change, in whichever lists of the room's members it holds: there is one for each search. */
function keep(cache: ApolloCache, change: MemberChange) {
  changeRoom(cache, change.roomId, {
    members: (members: Members | null) => members && changeMembers(members, change),
    admins: (owners: Owners | null, { readField, toReference }) =>
      owners && changeOwners(owners, change, readField).map((owner) => toReference(owner, true)),
  })
  const lists: FieldChanges = {
    getUserList(answer: UserListAnswer | null, { storeFieldName }) {
      const { input } = JSON.parse(storeFieldName.slice(storeFieldName.indexOf(':') + 1))
      return answer && input.id === change.roomId ? changeUserList(answer, change) : answer
    },
  }
  cache.modify({ fields: lists })
}

/** Shows a change until the server has answered, and from then on if it agreed. */
export async function showMemberChange(cache: ApolloCache, change: MemberChange, send: () => Promise<unknown>) {
  pendingMemberChanges([...pendingMemberChanges(), change])
  try {
    await send()
    keep(cache, change)
  } finally {
    pendingMemberChanges(pendingMemberChanges().filter((each) => each !== change))
  }
}
