import type { ApolloCache } from '@apollo/client'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import type { MenuDocument, MenuItem } from '~/graphql/hooks/menu'
import { inTurn } from '~/graphql/polyfill/inTurn'

interface RoomInMenu {
  cache: ApolloCache
  roomId: number
  icon: Pick<MenuItem, 'svgIcon' | 'iconUrl'>
}

/**
 * Has a room's link in the cached menu follow its icon. This takes its turn among the menu's changes: a menu that is on
 * its way may have been made before, and is then asked for again.
 */
export const changeRoomInMenu = ({ cache, roomId, icon }: RoomInMenu) =>
  void inTurn('menu', async () =>
    cache.updateQuery({ query: GET_MY_MENU }, (answer) => {
      const menu = answer?.getMyMenu as MenuDocument | undefined
      const id = `l${roomId}`
      const link = menu?.menuItems?.[id]
      return link && { getMyMenu: { ...menu, menuItems: { ...menu.menuItems, [id]: { ...link, ...icon } } } }
    }),
  )
