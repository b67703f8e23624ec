import { lazyPart } from 'kits/loaders/lazyPart'
import { CardLoader, FormLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { parcelOf } from '~/_components/RecordForm/parcelOf'
import { useReopening } from '~/_components/RecordForm/useReopening'
import { useRoomEditorContext, ViewTypes } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { Translate } from '~/_translate/Translate'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'

const Cards = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })
const Column = styled(Cards)({ padding: '0.5rem 1rem 3rem' })

const loader = (
  <Skeleton text={<Translate id="loading_settings" />}>
    <Cards>
      <CardLoader />
      <CardLoader />
      <CardLoader />
    </Cards>
  </Skeleton>
)
export const RoomSections = lazyPart(() => import('./RoomSections'), loader)
const EditSettingsView = lazyPart(() => import('~/_views/RoomEditor/EditSettingsView'), <FormLoader />)

/** What members can know of the open room, and do with it. */
export function RoomInfo() {
  const { roomId, renderComponent } = useRoomPostListContext()
  const { currentView, setCurrentView, isRoomOwner } = useRoomEditorContext()
  useReopening(
    () => parcelOf(`room ${roomId}`),
    isRoomOwner,
    () => setCurrentView(ViewTypes.editSettings),
  )
  // The sections show the room of the screen; here it is only read anew, so that they are up to date. Not beside them: their
  // code may come after a room that has just been read.
  const { error, refetch } = useRoom({ roomId: Number(roomId), fetchPolicy: 'cache-and-network' })
  if (currentView !== ViewTypes.view) return <EditSettingsView />
  return (
    <Column>
      <ReadFailure error={error} onRetry={refetch} />
      {renderComponent ? <RoomSections roomId={roomId} /> : !error && loader}
    </Column>
  )
}
