import { useMutation } from '@apollo/client/react'
import { useCallback, useMemo } from 'react'
import { TEST_SYNC_CONNECTION } from '~/graphql/gql/src/settings/mutation/testSyncConnection'
import { parseJSON } from '~/graphql/polyfill/parseJSON'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export interface SyncConnection {
  settings: unknown
  /** Whom to look up in the directory. */
  userToTest: string
  /** None as long as none is chosen. */
  authServerId: number | null
  type: string
}

/** Tries settings out before they are saved. `data` is what the directory says of the user. */
export const useTestSyncConnection = () => {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { called, loading, error, data }] = useMutation(TEST_SYNC_CONNECTION)
  const testSyncConnection = useCallback(
    ({ settings, userToTest, authServerId, type }: SyncConnection) =>
      mutate({ variables: { input: { settings: stringifyJSON(settings), userToTest, authServerId, type } } }),
    [mutate, stringifyJSON],
  )
  const answer = useMemo(() => (data?.testSyncConnection ? parseJSON(data.testSyncConnection) : null), [data])
  return { testSyncConnection, called, loading, error, data: answer }
}
