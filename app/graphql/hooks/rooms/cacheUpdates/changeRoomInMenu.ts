import type { ApolloCache } from '@apollo/client'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import type { MenuDocument, MenuItem } from '~/graphql/hooks/menu'

interface RoomInMenu {
  cache: ApolloCache
  roomId: number
  icon: Pick<MenuItem, 'svgIcon' | 'iconUrl'>
}

/** Has a room's link in the cached menu follow its icon. */
export const changeRoomInMenu = ({ cache, roomId, icon }: RoomInMenu) =>
  cache.updateQuery({ query: GET_MY_MENU }, (answer) => {
    const menu = answer?.getMyMenu as MenuDocument | undefined
    const id = `l${roomId}`
    const link = menu?.menuItems?.[id]
    return link && { getMyMenu: { ...menu, menuItems: { ...menu.menuItems, [id]: { ...link, ...icon } } } }
  })
