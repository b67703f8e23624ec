import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_MENU_FROM_EDIT } from '~/graphql/gql/src/menu/mutation/updateMenuFromEdit'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

interface MenuEdit {
  /** The ids at the top. */
  order: string[]
  /** The children of every category, by its id. */
  parents: Record<string, string[]>
  extend: Record<string, { title: string; type: 'section'; expand: boolean }>
}

/** `updateMenu` replaces the structure of the tenant's menu; it rejects when the server refuses. */
export function useUpdateMenuFromEdit() {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutation(UPDATE_MENU_FROM_EDIT, {
    update(cache, { data }) {
      if (data?.updateMenuFromEdit)
        cache.writeQuery({ query: GET_MY_MENU, data: { getMyMenu: data.updateMenuFromEdit } })
    },
  })
  const updateMenu = useCallback(
    ({ order, parents, extend }: MenuEdit) =>
      inTurn('menu', () =>
        mutate({
          variables: { input: { order, parents: stringifyJSON(parents), extend: stringifyJSON(extend) } },
        }),
      ),
    [mutate, stringifyJSON],
  )
  return { updateMenu, loading, error }
}
