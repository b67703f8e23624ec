/*
 * Sets up a record form for one part of a mini app. The caller's toValues is applied both to the
 * app the dialog was opened with and to the app read from the server, so the two can be compared
 * field by field.
 */
import { useApolloClient } from '@apollo/client/react'
import { type RecordFormOptions, useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { GET_MINI_APP_BY_ID } from '~/graphql/gql/src/miniApps/query/getMiniAppById'
import type { MiniApp } from '~/graphql/hooks/miniApps/query/useMiniApps'
import { readAnew } from '~/graphql/polyfill/readAnew'
import type { MiniAppDialogProps } from './MiniAppDialogProps'

interface MiniAppPart<Values extends object> extends Pick<RecordFormOptions<Values>, 'rules' | 'save'> {
  name: string
  toValues: (app: MiniApp) => Values
}

/** For a dialog that changes a part of a mini app. */
export function useMiniAppForm<Values extends object>(
  { app, accountId }: Pick<MiniAppDialogProps, 'app' | 'accountId'>,
  { name, toValues, ...part }: MiniAppPart<Values>,
) {
  const client = useApolloClient()
  // The name joins part and app id, as in "groups of mini app 7", which keeps forms of different
  // apps or parts apart.
  return useRecordForm({
    ...part,
    name: `${name} of mini app ${app.id}`,
    empty: toValues(app),
    held: toValues(app),
    async read() {
      const variables = { input: { accountId, miniAppId: app.id } }
      const { data } = await readAnew(client, { query: GET_MINI_APP_BY_ID, variables })
      // Without an app in the answer, toValues is not called.
      return data?.getMiniAppById && toValues(data.getMiniAppById)
    },
  })
}
