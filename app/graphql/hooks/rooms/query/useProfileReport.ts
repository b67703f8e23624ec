/*
 * Fetches a member's report when asked, and from the server each time, since `network-only` passes
 * over what is cached.
 */
import { useCallback } from 'react'
import { GET_PROFILE_REPORT } from '~/graphql/gql/src/rooms/query/getProfileReport'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/**
 * One array for all renders, so that effects depending on `data` don't run again while it is
 * empty.
 */
const nothing: never[] = []

/** A member's shared rooms, attended events and completed courses. */
export function useProfileReport() {
  const [run, { data, loading, error }] = useLazyQuery(GET_PROFILE_REPORT, { fetchPolicy: 'network-only' })
  const getProfileReport = useCallback(
    ({ userId }: { userId: number | string }) => run({ variables: { userId: Number(userId) } }),
    [run],
  )
  return { getProfileReport, loading, error, data: data?.getProfileReport ?? nothing }
}
