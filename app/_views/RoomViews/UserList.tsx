import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useState } from 'react'
import { useRoomEditorContext } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { useUpdateSearchParams } from '~/_helpers/location/useUpdateSearchParams'
import { ListContent } from '~/_views/ListViews/ListTypes/ListContent'
import { AddViewRoomMembers } from '~/_views/RoomMembers/AddViewRoomMembers'
import { MemberList } from '~/_views/RoomMembers/MemberList'

/** The members of the open room. The keyword comes with the address; what is typed here stays here. */
export function UserList({ roomId }: { roomId: string }) {
  const { onSearchValueChange } = useRoomPostListContext()
  const { isRoomOwner, currentView, setCurrentView, chosenPeople, setChosenPeople } = useRoomEditorContext()
  const { q = '' } = useQueryParams()
  const { clear } = useUpdateSearchParams()
  const [searchValue, setSearchValue] = useState(q)
  const handleChange = (text: string) => {
    setSearchValue(text)
    if (text || !q) return
    clear()
    onSearchValueChange('') // the room's posts had it too
  }
  return (
    <ErrorBoundary>
      <ListContent>
        <AddViewRoomMembers
          isAdmin={isRoomOwner}
          {...{ roomId, currentView, setCurrentView, chosenPeople, setChosenPeople }}
        />
        <MemberList roomId={roomId} searchValue={searchValue} onSearchValueChange={handleChange} padded />
      </ListContent>
    </ErrorBoundary>
  )
}
