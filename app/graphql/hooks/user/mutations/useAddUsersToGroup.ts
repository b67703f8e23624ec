import { ADD_USERS_TO_GROUP } from '~/graphql/gql/src/users/mutation/addUsersToGroup'
import { sendGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { anyAnswer, useChange } from '~/graphql/polyfill/useChange'

export function useAddUsersToGroup() {
  const [addUsersToGroup, state] = useChange((client, groupId: number, userIds: number[]) =>
    sendGroupChange(client, anyAnswer(ADD_USERS_TO_GROUP), { input: { userIds, groupId } }, { linksOf: groupId }),
  )
  return { addUsersToGroup, ...state }
}
