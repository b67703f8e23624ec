/*
 * Fills one row of the room list with an icon, a box for copying the room and a box for making the
 * target its owner. It holds no state: both boxes show what the parent passes and report changes
 * to it.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { memo } from 'react'
import { RowName } from '~/_components/LongList/RowName'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { useRoomList } from '~/graphql/hooks/rooms/roomsHooksIndex'

export type ListedRoom = NonNullable<ReturnType<typeof useRoomList>['roomList']>[number]
export interface RoomTicks {
  checked: boolean
  isAdmin: boolean
}

interface RoomCheckboxProps extends RoomTicks {
  room: ListedRoom
  /**
   * The change holds just the field that was touched. The parent merges it, so unticking a room
   * leaves its owner box as it was.
   */
  onChange: (roomId: number, change: Partial<RoomTicks>) => void
}

/** Whether a room is copied, and as whose. */
export const RoomCheckbox = memo(function RoomCheckbox({ room, checked, isAdmin, onChange }: RoomCheckboxProps) {
  const { id, name, iconUrl, svgIcon } = room
  // A plain string, since aria-label takes no element. The room's name is added to it, as the
  // visible text is the same in each row.
  const makeOwner = useTranslate({ id: 'make_owner' })
  // A fragment, because its three children have to be the three grid columns of the li in
  // RoomChoice.
  return (
    <>
      <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={64} border="square" />
      <Checkbox
        tertiary
        inlineLabel
        label={<RowName>{name}</RowName>}
        checked={checked}
        onChange={(_, isOn) => onChange(id, { checked: isOn })}
      />
      <Checkbox
        tertiary
        inlineLabel
        fullWidth={false}
        label={<Translate id="make_owner" />}
        aria-label={`${makeOwner}: ${name}`}
        checked={isAdmin}
        onChange={(_, isOn) => onChange(id, { isAdmin: isOn })}
      />
    </>
  )
})
