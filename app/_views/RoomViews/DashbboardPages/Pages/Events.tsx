/*
 * Shows a room's calendar below a row of buttons that carry its events over to other calendars.
 * All the buttons work from one address built from the domain and the room id. Two of them open it
 * outside the app, while the Google one opens a dialog that receives the https form and the room's
 * name.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { getDeviceType, isIOS } from 'kits/session-native/device'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { Translate } from '~/_translate/Translate'
import { CalendarLoader } from '~/_views/CalendarView/CalendarLoader'
import { RoomPage } from './RoomPage'
import { Section } from './shared/dashboardPagesSharedIndex'

const CalendarView = lazyPart(() => import('~/_views/CalendarView'), <CalendarLoader />)

/**
 * Each button starts at 9rem and grows to fill its line; those that no longer fit wrap to the next
 * one.
 */
const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem', '& > *': { flex: '1 0 9rem' } })

interface WayOutProps {
  /** The phrase that names it. */
  id: string
  onClick: () => void
}
const WayOut = ({ id, onClick }: WayOutProps) => (
  <Button tertiary withBorder center text={<Translate id={id} />} onClick={onClick} />
)

/** The room's events, which the member's own calendar can show too. */
export function Events() {
  const { roomId, roomName } = useRoomPostListContext()
  const { domain_name } = useAppSettings()
  const { openModal } = useModal()
  // Decides both whether the first two buttons appear, on desktop or iOS only, and which label the
  // second one has.
  const isDesktop = getDeviceType() === 'DESKTOP'
  // Kept without a scheme because it is used with two: https fetches the file, whereas webcal asks
  // the system's calendar app to subscribe. For room 12 the path is /loops/12/calendars.ics.
  const address = `${domain_name}/loops/${roomId}/calendars.ics`
  const icsUrl = `https://${address}`
  return (
    <RoomPage type="events" labelId="calendar">
      <Section hideMarginBottom>
        <Row>
          {(isDesktop || isIOS()) && (
            <>
              <WayOut id="download_ics" onClick={() => openExternal(icsUrl)} />
              <WayOut
                id={isDesktop ? 'outlook_apple_calendar' : 'calendar'}
                onClick={() => openExternal(`webcal://${address}`)}
              />
            </>
          )}
          <WayOut id="google_calendar" onClick={() => openModal(ModalTypes.linkClipboard, {}, { icsUrl, roomName })} />
        </Row>
      </Section>
      <Section>
        <CalendarView roomId={Number(roomId)} />
      </Section>
    </RoomPage>
  )
}
