import { useCallback } from 'react'
import type { MiniAppByIdInput } from '~/graphql/gql/generated'
import { GET_MINI_APP_BY_ID } from '~/graphql/gql/src/miniApps/query/getMiniAppById'
import { useLazyAnswer } from '~/graphql/polyfill/useLazyQuery'

/** A mini app as the server knows it now. Nothing is asked before `getMiniAppDetails` is called. */
export function useMiniAppById({ accountId, miniAppId }: MiniAppByIdInput) {
  const [ask, { answer: data, loading, error }] = useLazyAnswer(GET_MINI_APP_BY_ID)
  const getMiniAppDetails = useCallback(() => ask({ input: { accountId, miniAppId } }), [ask, accountId, miniAppId])
  return { data, loading, error, getMiniAppDetails }
}
