import { useQuery } from '@apollo/client/react'
import { useCallback, useMemo } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import { betweenTurns } from '~/graphql/polyfill/inTurn'
import { readAnew } from '~/graphql/polyfill/readAnew'
import type { MenuDocument } from '../MenuDocument'
import { readMenu } from './readMenu'

/** Some servers answer so when they fail. */
export const noMenu = new PhraseError('menu_missing', 'The menu could not be loaded.')

/** The member's menu as the server sent it; null until it is there. `loading` and `error` are those of the first load. */
export function useMenu() {
  const { loading, error, data: answer, client } = useQuery(GET_MY_MENU)
  const data = useMemo(() => (answer?.getMyMenu ? readMenu(answer.getMyMenu as MenuDocument) : null), [answer])
  const failure = error ?? (answer && !data ? noMenu : undefined)
  const refetch = useCallback(async () => {
    await client.query({ query: GET_MY_MENU }) // the first load, should it still be under way; after its failure one more
    // stored only once it is known to be no older than the member's changes
    const load = () => readAnew(client, { query: GET_MY_MENU, variables: {}, fetchPolicy: 'no-cache' })
    const { data: newest } = (await betweenTurns('menu', load)) ?? {}
    if (!newest?.getMyMenu) return
    client.writeQuery({ query: GET_MY_MENU, data: newest })
    return readMenu(newest.getMyMenu)
  }, [client])
  return { loading, error: failure, data, refetch }
}
