/*
 * Lays out the text of a dialog that leads through following a room's calendar in Google Calendar,
 * and ends with the address to copy. It keeps no state: address and room name come in as
 * properties, the link to the instructions from the configuration.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { OutsideLink } from '~/_components/Buttons'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { PreFormattedWithCopy } from '~/_components/PreFormattedWithCopy/PreFormattedWithCopy'
import { Translate } from '~/_translate/Translate'
import { CONFIG } from '~/config/config'

const Address = styled('div')({ fontWeight: 700 })

/**
 * Of the inherited properties only `titleId` is used, for the heading; `closeModal` is passed to
 * nothing in here.
 */
interface LinkClipboardModalBodyProps extends ModalBodyProps {
  /** Of the room's calendar file. */
  icsUrl: string
  /**
   * Reaches the phrase of the heading under the key `loopName`, so the two names have to be kept
   * in step.
   */
  roomName: string
}

/** Tells how another calendar service can follow that of a room. */
export function LinkClipboardModalBody({ icsUrl, roomName, titleId }: LinkClipboardModalBodyProps) {
  return (
    <BodyColumn>
      <BodyHeading as="h2" id={titleId}>
        <Translate id="sync_room_name_to_google_calendar" extraProps={{ loopName: roomName }} />
      </BodyHeading>
      <TextBody as="p">
        <Translate id="please" />{' '}
        <OutsideLink href={CONFIG.calendarHelpUrl}>
          <Translate id="click_here" />
        </OutsideLink>{' '}
        <Translate id="to_read_googles_instructions" />
      </TextBody>
      <TextBody as="p">
        <Translate id="follow_google_calendar_instructions" />
      </TextBody>
      <TextBody as="p">
        <Translate id="google_calendar_access_url" />
      </TextBody>
      <Address>
        <PreFormattedWithCopy text={icsUrl} wraps copiedText={<Translate id="copied_to_clipboard" />} />
      </Address>
    </BodyColumn>
  )
}
export default LinkClipboardModalBody
