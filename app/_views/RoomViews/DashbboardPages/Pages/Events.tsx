import { Button } from 'kits/buttons/buttonIndex'
import { useDocumentTitle } from 'kits/react-tools/useDocumentTitle'
import { getDeviceType, isIOS } from 'kits/session-native/device'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoomPostListContext } from '~/_views/ListViews/Context/RoomPostListContext'
import { RoomPage } from './RoomPage'
import { Section } from './shared/dashboardPagesSharedIndex'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem', '& > *': { flex: '1 0 12rem' } })

/** Has the member's own calendar show the room's events. */
export function Events() {
  const { roomId } = useRoomPostListContext()
  const { domain_name } = useAppSettings()
  useDocumentTitle(useTranslate({ id: 'calendar' }))
  const isDesktop = getDeviceType() === 'DESKTOP'
  const address = `${domain_name}/loops/${roomId}/calendars.ics`
  return (
    <RoomPage type="events" labelId="calendar">
      {(isDesktop || isIOS()) && (
        <Section>
          <Row>
            <Button
              type="button"
              tertiary
              withBorder
              center
              text={<Translate id="download_ics" />}
              onClick={() => openExternal(`https://${address}`)}
            />
            <Button
              type="button"
              tertiary
              withBorder
              center
              text={<Translate id={isDesktop ? 'outlook_apple_calendar' : 'calendar'} />}
              onClick={() => openExternal(`webcal://${address}`)}
            />
          </Row>
        </Section>
      )}
    </RoomPage>
  )
}
