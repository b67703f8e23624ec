import { useApolloClient } from '@apollo/client/react'
import { matchPatterns } from 'kits/router/Switch'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react'
import { generatePath, Navigate, useLocation } from 'react-router'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { forgetMissingRoom, readRoomAgain } from '~/graphql/hooks/rooms/readAgain'
import { useRoomNews } from '~/graphql/hooks/rooms/useRoomNews'
import { routes } from '~/navigation/routes'
import { choosePage, describeRoom } from './describeRoom'
import { showsPostOfRoom } from './isWithinRoom'
import { useRoomFilters } from './useRoomFilters'
import { useRoomIdFromParams } from './useRoomIdFromParams'

const nothing = () => {}

/** What a reader outside of a room gets: an empty one without filters. */
const DEFAULT_CONTEXT_VALUES = {
  ...describeRoom({}),
  /** The record itself; empty until it has come. */
  room: {} as ReturnType<typeof useRoom>['data'],
  roomId: '',
  /** It was at hand, and is deleted or closed to the member by now. */
  isRoomGone: false,
  /** The room of the address is at hand. */
  renderComponent: false,
  loading: false,
  /** The list's tab: posts, members or settings. */
  selectedTab: 0,
  dashboardPage: 'details',
  /** A type of list that stands in for the room's feed, and the query that goes with it. */
  typeOverride: '',
  extraParams: '',
  /** Nothing but unread posts is filtered out. */
  showUnreadToggle: true,
  searchValue: '',
  hasFilterBox: true,
  showUnread: false,
  folderValue: 'all',
  onSearchValueChange: nothing as (text: string) => void,
  onShowUnreadChange: nothing as (showUnread: boolean) => void,
  onFolderValueChange: nothing as (folder: string) => void,
}

export const RoomPostListContext = createContext(DEFAULT_CONTEXT_VALUES)

/** The open room, with the filters of its feed. */
export const useRoomPostListContext = () => useContext(RoomPostListContext)

/** The paths of the list's tabs after the first. */
const tabs = [routes.roomMembers, `${routes.room}/details`]

/** The room with this id. One that is gone meanwhile stays until it is left: its member may have written something there. */
function useOpenRoom(id: number) {
  const { data, loading, error } = useRoom({ roomId: id })
  const client = useApolloClient()
  const isGivenUp = useRoomNews(
    id,
    useCallback(() => void readRoomAgain(client, id), [client, id]),
  )
  useEffect(() => {
    void readRoomAgain(client, id, { queryDeduplication: true }) // the member may have been removed since it was read
    return () => forgetMissingRoom(client, id)
  }, [client, id])
  const [held, setHeld] = useState(data)
  if (data.id === id && data !== held) setHeld(data)
  const isMissing = data.id !== id && !loading
  return { room: isMissing && held.id === id ? held : data, isMissing: isMissing && !isGivenUp, loading, error }
}

/** Shares the room of the address with its views, or leads on where there is none to show. */
export function RoomPostListContextProvider({ children }: { children: ReactNode }) {
  const roomId = useRoomIdFromParams()
  const id = Number.parseInt(roomId, 10)
  const { room, isMissing, loading, error } = useOpenRoom(id)
  const description = useMemo(() => describeRoom(room), [room])
  const filters = useRoomFilters(roomId, description.defaultFolder)
  const { pathname, search } = useLocation()
  const { page, type: typeOverride = '' } = useQueryParams()

  const renderComponent = room.id === id
  /** Its own page leads home, once nobody is writing there. */
  const isPostOpen = showsPostOfRoom(pathname)
  const notFound = useTranslate({
    id: 'room_not_found',
    defaultText: "This room doesn't exist, or you may not see it.",
  })
  const failure = error ?? (isMissing && notFound)
  const { enqueueError } = useErrorSnackbar()
  useEffect(() => {
    if (failure) enqueueError(failure)
  }, [failure, enqueueError])

  if (isMissing && !renderComponent) return <Navigate replace to={routes.home} />
  if (room.type === 'directMessage' || room.type === 'chat')
    return <Navigate replace to={generatePath(routes.chatRoom, { roomId })} />
  return (
    <RoomPostListContext
      value={{
        ...description,
        room,
        ...filters,
        roomId,
        isRoomGone: isMissing,
        renderComponent,
        loading,
        selectedTab: tabs.findIndex((path) => matchPatterns(path, false, pathname)) + 1,
        dashboardPage: choosePage(description, page),
        typeOverride,
        extraParams: typeOverride && search,
        showUnreadToggle: !filters.searchValue && filters.folderValue === 'all',
      }}
    >
      {isMissing && !isPostOpen && <Navigate replace to={routes.home} />}
      {children}
    </RoomPostListContext>
  )
}
