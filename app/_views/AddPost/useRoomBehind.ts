import { useOnChange } from 'kits/react-tools/useOnChange'
import { matchPatterns } from 'kits/router/Switch'
import { useEffect, useState } from 'react'
import { useLocation } from 'react-router'
import { canPostIn } from '~/_components/Post/canPostIn'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { routes } from '~/navigation/routes'

/**
 * A new post goes to the room whose screen lies behind the drawer, if the member may post there. False: as far as is known
 * there is no such room.
 */
export function useRoomBehind() {
  const { pathname } = useLocation()
  const { roomId, isNew, dispatch } = usePostContextState(
    ({ state, saved, preFilledPost, hasLostPlace, dispatch }) => ({
      roomId: state.roomId,
      isNew: !saved && !preFilledPost && !hasLostPlace,
      dispatch,
    }),
  )
  // once a room was there, the choice is the member's, also that of none
  const [routeCompeted, setRouteCompeted] = useState(!!roomId)
  useOnChange(roomId, (id) => id && setRouteCompeted(true))

  const isFree = isNew && !roomId && !routeCompeted
  const idBehind = Number.parseInt(`${matchPatterns(routes.room, false, pathname)?.roomId}`, 10)
  const { data: room } = useRoom({ roomId: isFree ? idBehind : Number.NaN })
  const { data: user } = useUser({ skip: !isFree })
  const defaultId = isFree && room.id && canPostIn(room, user?.id) ? room.id : undefined
  useEffect(() => {
    if (defaultId) dispatch({ type: ActionTypes.setRoomId, roomId: defaultId })
  }, [defaultId, dispatch])
  return isFree && !Number.isNaN(idBehind) && !(room.id && user && !defaultId)
}
