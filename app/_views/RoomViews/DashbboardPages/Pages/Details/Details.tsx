/*
 * Shows the open room's description page, with room name, id and text taken from the room context.
 * The description links come first in either case. Below them stands the room's text, or a hint to
 * select an item where that text is blank.
 */
import { isBlank } from 'kits/content/isBlank'
import { styled } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { RoomDescriptionLinks } from '~/plugins/RoomDescriptionLinks/RoomDescriptionLinks'
import { RoomPage } from '../RoomPage'
import { Section } from '../shared/dashboardPagesSharedIndex'
import { SelectItemToRead } from './SelectItemToRead'

/**
 * Breaks long unbroken strings such as web addresses, which would otherwise run out of the page on
 * narrow screens.
 */
const Description = styled('div')({ padding: '0.5rem 0', lineHeight: 1.5, overflowWrap: 'anywhere' })

/** What the room's owners tell about it. */
export function Details() {
  // The id of the ShowHideWrapper below contains roomId, which keeps it distinct for each room.
  const { roomId, roomName, roomDetails } = useRoomPostListContext()
  return (
    <RoomPage type="details" labelId="about_the_room" documentTitle={roomName}>
      <Section>
        <RoomDescriptionLinks roomId={roomId} />
        {isBlank(roomDetails) ? (
          <ShowHideWrapper id={`select-item-to-read-room-${roomId}`}>
            <SelectItemToRead />
          </ShowHideWrapper>
        ) : (
          <Description>
            <MessageHTMLContent textContent={roomDetails} hideVimeoEmbeds />
          </Description>
        )}
      </Section>
    </RoomPage>
  )
}
