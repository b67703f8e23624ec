import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useMemo, useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { getSearchRoomEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { useChangeLockedRoom } from './useChangeLockedRoom'
import { useRoomBehind } from './useRoomBehind'

type Room = Parameters<typeof getSearchRoomEntity>[0]

const roomsToPostIn = { roomsICanPostIn: 1 }
const roomsWithEvents = { ...roomsToPostIn, eventRooms: 1 }
const none: never[] = []

interface RoomAutoCompleteProps {
  /** The post is an event. */
  filterEventRooms?: boolean
}

/** The picker of the post's room. A post that exists already moves only through a dialog. */
export function RoomAutoComplete({ filterEventRooms = false }: RoomAutoCompleteProps) {
  const isRoomComing = useRoomBehind()
  const { changeLockedRoom } = useChangeLockedRoom()
  const label = useTranslate({ id: 'room' })
  const { roomId, isLocked, savedRoom, preFilledRoom, dispatch } = usePostContextState(
    ({ state, saved, preFilledPost, dispatch }) => ({
      roomId: state.roomId ?? saved?.room?.id,
      isLocked: !!state.postId,
      savedRoom: saved?.room,
      preFilledRoom: preFilledPost?.room,
      dispatch,
    }),
  )
  const { isMobile } = useMobileDesktopMedia()
  // The first thing to be done. On phones the list fills the screen, and would hide what it is about.
  const [isAsked] = useState(!roomId && !isRoomComing && !isMobile)
  const [picked, setPicked] = useState<Room>()
  const { data: room } = useRoom({ roomId: roomId ?? Number.NaN })
  // until the room itself has come, what others know of it will do
  const shown = [room as Room, picked, savedRoom, preFilledRoom].find((known) => known?.id && known.id === roomId)
  const value = useMemo(() => (shown ? [getSearchRoomEntity(shown)] : none), [shown])

  return (
    <AsyncSearchAutoComplete
      label={label}
      type={SearchEntityType.room}
      typeSpecificFilters={filterEventRooms ? roomsWithEvents : roomsToPostIn}
      value={value}
      onStateChange={([choice]) => {
        setPicked(choice?.typeSpecificProps)
        dispatch({ type: ActionTypes.setRoomId, roomId: choice?.typeSpecificProps.id ?? null })
      }}
      disabled={isLocked}
      autoFocus={isAsked}
      startsOpen={isAsked}
      allowChangeOption
      changeOptionCallback={changeLockedRoom}
    />
  )
}
