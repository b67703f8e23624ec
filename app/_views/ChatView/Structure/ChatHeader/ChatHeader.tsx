import { Button } from 'kits/buttons/buttonIndex'
import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { useHistory } from 'kits/router/AppRouter'
import { Row, styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { useScreenHead } from 'kits/toasts/useScreenHead'
import { useRef } from 'react'
import { MembersButton, MoreButton, SubscribeButton } from '~/_components/Buttons'
import { Translate } from '~/_translate/Translate'
import { useVideoCallsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { useLeaveGoneRoom } from './useLeaveGoneRoom'
import { useMoreOptionsItems } from './useMoreOptionsItems'
import { useOpenRoom } from './useOpenRoom'
import { Zoom } from './Zoom'

const HEADER_HEIGHT = 48

const Band = styled('header')(({ theme }) => ({
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  gap: '0.5rem',
  boxSizing: 'border-box',
  height: HEADER_HEIGHT,
  padding: '0 1rem',
  borderBottom: `1px solid ${theme.color.neutral[200]}`,
}))
/** Two lines are as much as the band holds. */
const Name = styled(T4)({
  display: '-webkit-box',
  minWidth: 0,
  overflow: 'hidden',
  lineHeight: 1.2,
  overflowWrap: 'anywhere',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 2,
})
const Failure = styled(T6)(({ theme }) => ({ color: theme.color.errorColor || theme.color.primary }))
const End = styled('div')({ marginLeft: 'auto' })

const NoRoomInfo = ({ onRetry }: { onRetry: () => void }) => (
  <Row ref={usePassedFocus<HTMLDivElement>()}>
    <Failure role="alert">
      <Translate id="room_info_missing" defaultText="An error occurred while loading room info." />
    </Failure>
    <Button tertiary width="fit-content" text={<Translate id="try_again" />} onClick={onRetry} />
  </Row>
)

/** Names the chat, and offers what its members can do with it. */
export function ChatHeader({ roomId }: { roomId: number }) {
  const { room, failure, readRoom } = useOpenRoom(roomId)
  const isClosed = useLeaveGoneRoom(roomId, failure)
  const history = useHistory()
  const hasVideoCalls = useVideoCallsEnabled()
  const items = useMoreOptionsItems({ roomId })
  const isKnown = room.id !== undefined
  const isOpen = isKnown && !isClosed
  const band = useRef<HTMLElement>(null)
  useScreenHead(band)
  return (
    <Band ref={band}>
      {isKnown && (
        <>
          {!isClosed && <SubscribeButton roomId={roomId} active={!!room.isSubscribed} />}
          <Name as="h1">{room.name}</Name>
        </>
      )}
      {!isKnown &&
        !isClosed &&
        (failure ? <NoRoomInfo onRetry={readRoom} /> : <ContentLoader width="10rem" height="1.5rem" />)}
      {/* an open call lives in here, whatever becomes of the room's record */}
      <ModalProvider history={history}>
        {isOpen && <MembersButton room={{ id: roomId }} />}
        {isOpen && hasVideoCalls && <Zoom roomId={roomId} />}
      </ModalProvider>
      {isOpen && (
        <End>
          <MoreButton items={items} />
        </End>
      )}
    </Band>
  )
}
