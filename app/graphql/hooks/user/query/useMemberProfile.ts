import { useQuery } from '@apollo/client/react'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'

export function useMemberProfile(userId: number | string, { skip = false } = {}) {
  const { loading, error, data } = useQuery(GET_MEMBER_PROFILE, { variables: { userId: Number(userId) }, skip })
  return { loading, error, data: data?.getMemberProfile ?? undefined }
}
