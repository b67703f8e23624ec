/*
 * Sets list headers above long lists in panes of fixed size: the home header with two tabs, and
 * the headers of rooms 1 and 2. A pane passes its header and its content to
 * `ScrollAdjustableTabHeader`. The lists hold made-up rows, while the rooms come from a query.
 * Unread filters are kept per list, so switching one doesn't affect the others.
 */
import { range } from 'es-toolkit'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { FilterInput } from '~/_components/FilterField/FilterInput'
import { MakeFloatingActionWrapper } from '~/_components/FloatingActionIndicator'
import {
  ScrollAdjustableTabHeader,
  ScrollAdjustableTabHeaderVisibilityContextProvider,
} from '~/_components/ScrollAdjustableTabHeader'
import { NotificationsUnreadControls, UnreadControls } from '~/_views/ListViews/ListFilterComponents'
import { HomeListHeader, HomePersonalizeButton, RoomListHeader } from '~/_views/ListViews/ListHeader'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { Section } from '../Section'

/**
 * Panes stand side by side where there is room and wrap below one another where there isn't.
 */
const Panes = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '1rem' })
/**
 * The fixed height and hidden overflow mean that the pane itself shows no scrollbar; scrolling has
 * to happen in the content. `min(22rem, 100%)` keeps it within a narrow screen.
 */
const Pane = styled('div')(({ theme }) => ({
  position: 'relative',
  width: 'min(22rem, 100%)',
  height: '30rem',
  overflow: 'hidden',
  background: theme.color.neutral[50],
}))
const List = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', padding: '0.5rem' })
const Row = styled('div')(({ theme }) => ({ padding: '1rem', borderRadius: 6, background: theme.color.white }))

/**
 * `roomId` is left out on the home tab, and the unread controls then get undefined.
 */
function Rows({ roomId }: { roomId?: number }) {
  const [showUnread, setShowUnread] = useState(false)
  // Matched as a case-sensitive part of the row's text: "5" leaves 15 of the 60 rows, namely 5,
  // 15, 25, 35, 45 and 50 to 59.
  const [text, setText] = useState('')
  // Both the flag and its setter go to the controls, which makes them controlled: the list and the
  // switch can't disagree. Turned on, it cuts the rows from 60 to 3 and hides the text filter.
  const filter = { showUnread, onUnreadChange: setShowUnread }
  return (
    <List>
      {!showUnread && <FilterInput value={text} onChange={setText} />}
      <UnreadControls {...filter} roomId={roomId} />
      {range(showUnread ? 3 : 60)
        .map((row) => `Row ${row}`)
        .filter((row) => row.includes(text))
        .map((row) => (
          <Row key={row}>{row}</Row>
        ))}
    </List>
  )
}

/**
 * Starts with unread ones shown, unlike the rows, and has no entries of its own beneath the
 * controls.
 */
function Notifications() {
  const [showUnread, setShowUnread] = useState(true)
  return (
    <List>
      <NotificationsUnreadControls showUnread={showUnread} onUnreadChange={setShowUnread} />
    </List>
  )
}

/**
 * A component of its own so that each room runs its own query. The header gets `loading` along
 * with the room and can tell a pending room from a loaded one.
 */
function RoomPane({ roomId }: { roomId: number }) {
  const { data: room, loading } = useRoom({ roomId })
  return (
    <ScrollAdjustableTabHeader
      headerComponent={<RoomListHeader room={room} loading={loading} />}
      contentComponent={<Rows roomId={roomId} />}
    />
  )
}

/**
 * The notifications provider spans all the panes, so they share one unread state. Inside the home
 * pane, a visibility provider holds the header and the floating button together, putting both
 * under the same context.
 */
export const ListHeadersSection = () => (
  <UnreadNotificationsContextProvider>
    <Section title="List headers" isWide>
      <Panes>
        <Pane>
          <ScrollAdjustableTabHeaderVisibilityContextProvider>
            <ScrollAdjustableTabHeader
              headerComponent={<HomeListHeader pathname="/" />}
              tabs={[
                { id: 'home', label: 'Home', component: <Rows /> },
                { id: 'notifications', label: 'Notifications', component: <Notifications /> },
              ]}
            />
            <MakeFloatingActionWrapper>
              <HomePersonalizeButton pathname="/" noText />
            </MakeFloatingActionWrapper>
          </ScrollAdjustableTabHeaderVisibilityContextProvider>
        </Pane>
        {[1, 2].map((roomId) => (
          <Pane key={roomId}>
            <RoomPane roomId={roomId} />
          </Pane>
        ))}
      </Panes>
    </Section>
  </UnreadNotificationsContextProvider>
)
