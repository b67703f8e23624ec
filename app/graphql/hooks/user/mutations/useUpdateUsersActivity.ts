import type { UpdateUsersActivityInput } from '~/graphql/gql/generated'
import { UPDATE_USERS_ACTIVITY } from '~/graphql/gql/src/users/mutation/updateUsersActivity'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** Reports one activity for several members. */
export function useUpdateUsersActivity() {
  const { stringifyJSON } = useStringifyJSON()
  const [updateUsersActivity] = useMutationFunction(
    UPDATE_USERS_ACTIVITY,
    ({ action, meta, userIds }: UpdateUsersActivityInput) => ({
      variables: { input: { userIds, action, meta: stringifyJSON(meta) } },
      context: { useWS: true },
    }),
  )
  return { updateUsersActivity }
}
