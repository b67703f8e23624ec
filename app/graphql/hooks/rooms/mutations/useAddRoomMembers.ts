import type { ApolloClient } from '@apollo/client'
import { ADD_ROOM_MEMBERS } from '~/graphql/gql/src/rooms/mutation/addRoomMembers'
import { GET_USER_LIST } from '~/graphql/gql/src/users/query/getUserList'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { USER_LIST_PAGE_SIZE } from '~/graphql/hooks/user/query/useUserList'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readAllPages } from '~/graphql/polyfill/usePagedQuery'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { EntityType } from '~/types/typesIndex'
import { readRoomOfMembersAgain } from '../readAgain'

interface NewMembers {
  /** Members and groups. */
  owners: SearchEntity[]
  members: SearchEntity[]
}

/** Whether the room has all of them. Of groups nobody can tell: their members may have been there before. */
async function hasAll(client: ApolloClient, roomId: number, { owners, members }: NewMembers) {
  const chosen = [...owners, ...members]
  if (chosen.some(({ type }) => type !== EntityType.user)) return false
  const isThere = async (entity: SearchEntity) => {
    // a room may have thousands of members
    const input = { id: roomId, filters: { searchValue: entity.label }, pageSize: USER_LIST_PAGE_SIZE }
    const found = await readAllPages(client, GET_USER_LIST, { input }, 'userList')
    const member = found.find(({ id }) => `user-${id}` === entity.id)
    return !!member && (!owners.includes(entity) || !!member.isRoomAdmin)
  }
  return (await Promise.all(chosen.map(isThere))).every(Boolean)
}

/** What the room shows of its members. */
async function readMembersAgain(client: ApolloClient, roomId: number) {
  // The answer doesn't tell to which groups the members belong, so it can't take the place of the list.
  const lists = client.refetchQueries({
    include: 'active',
    // News of the change may have had the list ask already.
    onQueryUpdated: (query) =>
      query.queryName === 'GetUserList' && query.variables.input.id === roomId && !query.getCurrentResult().loading,
  })
  await Promise.all([lists.catch(() => {}), readRoomOfMembersAgain(client, roomId)])
}

interface AddRoomMembersOptions {
  roomId: number | string
  /** Hears that they are in the room, also where the answer got lost and the member has gone on meanwhile. */
  onAdded?: () => void
}

export function useAddRoomMembers({ roomId, onAdded }: AddRoomMembersOptions) {
  const { stringifyJSON } = useStringifyJSON()
  const [addRoomMembers, state] = useChange((client, added: NewMembers) => {
    const id = Number(roomId)
    const input = { roomId: id, owners: stringifyJSON(added.owners), members: stringifyJSON(added.members) }
    const send = () => sendChange(client, ADD_ROOM_MEMBERS, { input })
    const finish = async () => {
      await readMembersAgain(client, id)
      onAdded?.()
    }
    const ids = [added.owners, added.members].map((people) =>
      people
        .map((each) => each.id)
        .sort()
        .join(),
    )
    const name = `room ${id} with owners ${ids[0]} and members ${ids[1]}`
    return changeOnce(client, name, send, () => hasAll(client, id, added), finish)
  })
  return { addRoomMembers, ...state }
}
