/*
 * Draws the cells of one room: its name, a switch that hides its posts and one that locks the
 * setting. The switches keep no state of their own; they show the flags of the room record, and a
 * click calls the mutation for on or for off. The table supplies the row element around the cells.
 * Being memoized, a row is not drawn again while its room object stays the same.
 */
import { Switch } from 'kits/form-controls/formControlsIndex'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import { RowName } from '~/_components/LongList/RowName'
import { useTranslate } from '~/_translate/useTranslate'
import {
  type useAllRooms,
  useSetGlobalHideRoomPostsFromHomefeed,
  useSetGlobalShowRoomPostsInHomefeed,
  useSetHomefeedRemovalLocked,
  useSetHomefeedRemovalUnlocked,
} from '~/graphql/hooks/rooms/roomsHooksIndex'

const Room = styled('td')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minWidth: 0 })

interface RoomHomefeedSettingsRowProps {
  /**
   * Derived from the hook's result, so the row's type follows the fields that the hook delivers.
   */
  room: ReturnType<typeof useAllRooms>['data'][number]
}

/** The cells of a room's row. A refused change turns back by itself, and tells of it. */
export const RoomHomefeedSettingsRow = memo(function RoomHomefeedSettingsRow({ room }: RoomHomefeedSettingsRowProps) {
  const { id: roomId, name, iconUrl, svgIcon, defaultHidePostsFromHomefeed, homefeedRemovalLocked } = room
  // On and off are separate mutations with separate loading flags, so each switch below counts as
  // busy while either of its two is running.
  const hiding = useSetGlobalHideRoomPostsFromHomefeed({ roomId })
  const showing = useSetGlobalShowRoomPostsInHomefeed({ roomId })
  const locking = useSetHomefeedRemovalLocked({ roomId })
  const unlocking = useSetHomefeedRemovalUnlocked({ roomId })
  // Plain strings, because an aria-label can't hold an element. Together with the room name they
  // tell the switches apart, as in "Hide: Harbour news".
  const hide = useTranslate({ id: 'hide' })
  const lock = useTranslate({ id: 'lock' })
  return (
    <>
      <Room>
        <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={64} border="square" />
        <RowName>{name}</RowName>
      </Room>
      <td>
        <Switch
          relative
          aria-label={`${hide}: ${name}`}
          checked={!!defaultHidePostsFromHomefeed}
          loading={hiding.loading || showing.loading}
          onChange={(_, isOn) =>
            void (isOn ? hiding.setGlobalHideRoomPostsFromHomefeed() : showing.setGlobalShowRoomPostsInHomefeed())
          }
        />
      </td>
      <td>
        <Switch
          relative
          aria-label={`${lock}: ${name}`}
          checked={!!homefeedRemovalLocked}
          loading={locking.loading || unlocking.loading}
          onChange={(_, isOn) =>
            void (isOn ? locking.setHomefeedRemovalLocked() : unlocking.setHomefeedRemovalUnlocked())
          }
        />
      </td>
    </>
  )
})
