import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { UpdateUsersActivityInput } from '~/graphql/gql/generated'
import { UPDATE_USERS_ACTIVITY } from '~/graphql/gql/src/users/mutation/updateUsersActivity'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** Reports one activity for several members. */
export function useUpdateUsersActivity() {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate] = useMutation(UPDATE_USERS_ACTIVITY, { context: { useWS: true } })
  const updateUsersActivity = useCallback(
    ({ meta, ...rest }: UpdateUsersActivityInput) =>
      mutate({ variables: { input: { ...rest, meta: stringifyJSON(meta) } } }),
    [mutate, stringifyJSON],
  )
  return { updateUsersActivity }
}
