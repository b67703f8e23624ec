import { useLatest } from 'kits/react-tools/useLatest'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useHistory } from 'kits/router/AppRouter'
import { matchPatterns } from 'kits/router/Switch'
import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react'
import { generatePath, useLocation } from 'react-router'
import { plainPath } from '~/_helpers/location/plainPath'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { routes } from '~/navigation/routes'
import { enumeration } from '~/types/enumeration'
import { useRoomIdFromParams } from './useRoomIdFromParams'

/** What is done with the open room: it is read, or its settings or its members are changed in place. */
export const ViewTypes = enumeration('view', 'editSettings', 'editMembers')
export type ViewTypes = keyof typeof ViewTypes

/** Where an edit can begin. All but the owners are the ids of elements among the settings. */
export const RoomEditorSection = {
  folders: 'room-edit-folder-section',
  pages: 'room-edit-pages-section',
  owners: 'owners',
} as const
export type RoomEditorSection = (typeof RoomEditorSection)[keyof typeof RoomEditorSection]

/** Those who are to join the room, and those who are to own it. Nobody is both. */
export interface ChosenPeople {
  owners: SearchEntity[]
  members: SearchEntity[]
  /** They are in the room by now. */
  areAdded?: boolean
}
interface OpenedView {
  currentView: ViewTypes
  /** The section that the settings open at. */
  scrollToSection: RoomEditorSection | null
}
const reading: OpenedView = { currentView: ViewTypes.view, scrollToSection: null }
export const nobody: ChosenPeople = { owners: [], members: [] }

const nothing = () => {}
const RoomEditorContext = createContext({
  currentView: ViewTypes.view as ViewTypes,
  setCurrentView: nothing as (view: ViewTypes) => void,
  /** The member may change the open room. */
  isRoomOwner: false,
  scrollToSection: null as RoomEditorSection | null,
  /** Opens the edit view that has the section. */
  onScrollToSection: nothing as (section: RoomEditorSection) => void,
  /** Who is chosen on the members' tab; they stay when the member looks elsewhere in the room. */
  chosenPeople: nobody,
  setChosenPeople: nothing as Dispatch<SetStateAction<ChosenPeople>>,
})

/** How the open room is being edited. Outside of a room's screen it is only read. */
export const useRoomEditorContext = () => useContext(RoomEditorContext)

/** What is edited stands on a tab of its own, which the room stays on meanwhile: beside the same page, without a filter. */
function useKeptPath(roomId: string, view: ViewTypes) {
  const { pathname } = useLocation()
  const { page } = useQueryParams()
  const history = useHistory()
  const path = {
    view: undefined,
    editSettings: `${generatePath(routes.room, { roomId })}/details`,
    editMembers: generatePath(routes.roomMembers, { roomId }),
  }[view]
  useEffect(() => {
    if (!path || matchPatterns(path, false, plainPath(pathname))) return
    history.push({ pathname: path, search: page && `?${new URLSearchParams({ page })}` })
  }, [path, pathname, page, history])
}

export function RoomEditorContextProvider({ children }: { children?: ReactNode }) {
  const roomId = useRoomIdFromParams()
  const isRoomOwner = useIsRoomAdmin({ roomId })
  const [{ currentView, scrollToSection }, setOpened] = useState(reading)
  const [chosenPeople, setChosenPeople] = useState(nobody)
  // While it is drawn: the new room's screen must not show an edit of the former one, nor be led to its tab.
  useOnChange(roomId, () => {
    setOpened(reading)
    setChosenPeople(nobody)
  })
  useKeptPath(roomId, currentView)

  // A save may be answered when another room is open, whose own edit then goes on.
  const latestRoomId = useLatest(roomId)
  const isOpen = useCallback(() => latestRoomId.current === roomId, [latestRoomId, roomId])
  const setCurrentView = useCallback(
    (view: ViewTypes) => {
      if (isOpen()) setOpened({ currentView: view, scrollToSection: null })
    },
    [isOpen],
  )
  const choosePeople = useCallback(
    (people: SetStateAction<ChosenPeople>) => {
      if (isOpen()) setChosenPeople(people)
    },
    [isOpen],
  )
  const onScrollToSection = useCallback(
    (section: RoomEditorSection) =>
      setOpened(
        section === RoomEditorSection.owners
          ? { currentView: ViewTypes.editMembers, scrollToSection: null }
          : { currentView: ViewTypes.editSettings, scrollToSection: section },
      ),
    [],
  )
  const state = useMemo(
    () => ({
      currentView,
      setCurrentView,
      isRoomOwner,
      scrollToSection,
      onScrollToSection,
      chosenPeople,
      setChosenPeople: choosePeople,
    }),
    [currentView, setCurrentView, isRoomOwner, scrollToSection, onScrollToSection, chosenPeople, choosePeople],
  )
  return <RoomEditorContext value={state}>{children}</RoomEditorContext>
}
