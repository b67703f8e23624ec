import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent } from 'react'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { reportEnd, unsentEnds } from './filmReports'

/** Tells the server of the films that ended without a connection before the page was loaded anew. */
export function useUnsentFilmEnds() {
  const client = useApolloClient()
  const userId = useUser().data?.id
  const report = useEffectEvent(async (atomId: string, seconds: number) => {
    if (!(await reportEnd(client, Number(atomId), { seconds }))) return
    // The post that waits for the film may be open.
    for (const { queryName, variables } of client.getObservableQueries())
      if (queryName === 'GetPost')
        void readAnew(client, { query: GET_POST, variables: variables as { postId: number } }).catch(() => {})
  })
  useEffect(() => {
    for (const [atomId, seconds] of Object.entries(unsentEnds.read(userId))) void report(atomId, seconds)
  }, [userId])
}
