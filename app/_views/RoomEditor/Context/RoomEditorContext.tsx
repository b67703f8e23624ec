import { useOnChange } from 'kits/react-tools/useOnChange'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react'
import { useRoomIdFromParams } from '~/_views/ListViews/Context/useRoomIdFromParams'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { enumeration } from '~/types/enumeration'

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
}
const nobody: ChosenPeople = { owners: [], members: [] }

/** How long a section that is edited is scrolled to, in ms. */
const SCROLL_TIME = 500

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
  setChosenPeople: nothing as (people: ChosenPeople) => void,
})

/** How the open room is being edited. Outside of a room's screen it is only read. */
export const useRoomEditorContext = () => useContext(RoomEditorContext)

export function RoomEditorContextProvider({ children }: { children?: ReactNode }) {
  const roomId = useRoomIdFromParams()
  const isRoomOwner = useIsRoomAdmin({ roomId })
  const [currentView, setCurrentView] = useState<ViewTypes>(ViewTypes.view)
  const [scrollToSection, setScrollToSection] = useState<RoomEditorSection | null>(null)
  const [chosenPeople, setChosenPeople] = useState(nobody)
  // While it is drawn: the new room's screen must not show an edit of the former one.
  useOnChange(roomId, () => {
    setCurrentView(ViewTypes.view)
    setChosenPeople(nobody)
  })

  const onScrollToSection = useCallback((section: RoomEditorSection) => {
    const isMembers = section === RoomEditorSection.owners
    setCurrentView(isMembers ? ViewTypes.editMembers : ViewTypes.editSettings)
    if (!isMembers) setScrollToSection(section)
  }, [])
  useEffect(() => {
    if (!scrollToSection) return
    const timer = setTimeout(() => setScrollToSection(null), SCROLL_TIME)
    return () => clearTimeout(timer)
  }, [scrollToSection])

  const state = useMemo(
    () => ({
      currentView,
      setCurrentView,
      isRoomOwner,
      scrollToSection,
      onScrollToSection,
      chosenPeople,
      setChosenPeople,
    }),
    [currentView, isRoomOwner, scrollToSection, onScrollToSection, chosenPeople],
  )
  return <RoomEditorContext value={state}>{children}</RoomEditorContext>
}
