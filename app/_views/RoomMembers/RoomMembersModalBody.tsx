/*
 * Puts the form for adding people above the list of members, in a box that scrolls by itself. It
 * owns the state that both need: the view, the chosen people and the filter text. The filter
 * starts from the address but then leads its own life; only emptying it reaches back and clears
 * the address.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useHistory } from 'kits/router/AppRouter'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { nobody, ViewTypes } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import { type OnlinePresence, OnlinePresenceContext } from '~/graphql/hooks/user/OnlinePresenceContext'
import { AddViewRoomMembers } from './AddViewRoomMembers'
import { MemberList } from './MemberList'

/**
 * On a screen 360px wide, with 16px to the rem, the limit is 312px and wins over the 512px of the
 * width.
 */
const Box = styled('div')({
  width: '32rem',
  maxWidth: 'calc(100vw - 3rem)',
  maxHeight: 'calc(100dvh - 12rem)',
  overflowY: 'auto',
  // or the shadows of the cards would be cut off
  margin: '0 -0.25rem',
  padding: '0 0.25rem',
})

interface RoomMembersModalBodyProps {
  roomId: number
  /** From where it was opened. */
  presence: OnlinePresence
}

/** The members of a room over the present screen. It starts with the keyword of the address. */
export function RoomMembersModalBody({ roomId, presence }: RoomMembersModalBodyProps) {
  const isAdmin = useIsRoomAdmin({ roomId })
  const [currentView, setCurrentView] = useState<ViewTypes>(ViewTypes.view)
  // Held here rather than in the form, which is unmounted whenever it closes.
  const [chosenPeople, setChosenPeople] = useState(nobody)

  const history = useHistory()
  const { q = '' } = useQueryParams()
  // The keyword counts for the first render only; later changes of the address don't alter the
  // filter.
  const [searchValue, setSearchValue] = useState(q)
  const handleChange = (text: string) => {
    setSearchValue(text)
    // Otherwise the address would still name a keyword that no longer filters. Replacing adds no
    // entry to the history, so going back doesn't bring the keyword up again.
    if (!text && q) history.replace({ search: '' })
  }
  return (
    <ErrorBoundary>
      <Box>
        <AddViewRoomMembers {...{ roomId, isAdmin, currentView, setCurrentView, chosenPeople, setChosenPeople }} />
        <OnlinePresenceContext value={presence}>
          <MemberList roomId={roomId} searchValue={searchValue} onSearchValueChange={handleChange} showOnlinePresence />
        </OnlinePresenceContext>
      </Box>
    </ErrorBoundary>
  )
}

export { RoomMembersModalBody as default }
