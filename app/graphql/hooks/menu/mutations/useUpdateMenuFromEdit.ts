import { createRefusal } from '~/graphql/client/failurePhrase'
import { UPDATE_MENU_FROM_EDIT } from '~/graphql/gql/src/menu/mutation/updateMenuFromEdit'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { answerOf, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { hasContent } from '../MenuDocument'

interface MenuEdit {
  /** The ids at the top. */
  order: string[]
  /** The children of every category, by its id. */
  parents: Record<string, string[]>
  extend: Record<string, { title: string; type: 'section'; expand: boolean }>
}

/** `updateMenu` replaces the structure of the tenant's menu; it rejects when the server doesn't answer with the new one. */
export function useUpdateMenuFromEdit() {
  const { stringifyJSON } = useStringifyJSON()
  const [updateMenu, { loading, error }] = useChange(async (client, { order, parents, extend }: MenuEdit) => {
    const input = { order, parents: stringifyJSON(parents), extend: stringifyJSON(extend) }
    const result = await inTurn('menu', () => client.mutate({ mutation: UPDATE_MENU_FROM_EDIT, variables: { input } }))
    const menu = answerOf(result?.data)
    if (!hasContent(menu)) throw createRefusal()
    client.writeQuery({ query: GET_MY_MENU, data: { getMyMenu: menu } })
  })
  return { updateMenu, loading, error }
}
