import { useCallback } from 'react'
import { GET_USERS_BY_IDS } from '~/graphql/gql/src/users/query/getUsersByIds'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Finds members as pickers offer them. The ids come as one text: "3,5,8". */
export function useUsersByIds() {
  const [run, { loading, error, data }] = useLazyQuery(GET_USERS_BY_IDS)
  const getUsers = useCallback(({ userIds }: { userIds: string }) => run({ variables: { userIds } }), [run])
  return { loading, error, data: data?.getUsersInfoByIds ?? undefined, getUsers }
}
