import { ADD_USERS_TO_GROUP } from '~/graphql/gql/src/users/mutation/addUsersToGroup'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Lists of the group's members follow when they are loaded again. */
export function useAddUsersToGroup() {
  const [addUsersToGroup, state] = useChange((client, groupId: number, userIds: number[]) =>
    sendChange(client, ADD_USERS_TO_GROUP, { input: { userIds, groupId } }),
  )
  return { addUsersToGroup, ...state }
}
