import { Checkbox, CheckboxVariant } from 'kits/form-controls/formControlsIndex'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import type { useRooms } from '~/graphql/hooks/rooms/query/useRooms'
import { useSetHideRoomPostsFromHomefeed, useSetShowRoomPostsInHomefeed } from '~/graphql/hooks/rooms/roomsHooksIndex'

const Row = styled('div')({ display: 'flex', alignItems: 'flex-start', gap: '0.5rem', marginBottom: '0.5rem' })
const Picture = styled('span')(({ theme }) => ({
  flex: 'none',
  boxSizing: 'border-box',
  width: '2.5rem',
  height: '2.5rem',
  overflow: 'hidden',
  border: `2px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
}))

interface RoomSettingRowProps {
  room: ReturnType<typeof useRooms>['data'][number]
}

/** Whether a room's posts are in the member's home feed; an administrator may have decided that for all. */
export const RoomSettingRow = memo(function RoomSettingRow({ room }: RoomSettingRowProps) {
  const { id, name, iconUrl, svgIcon, showPostsInHomefeed, homefeedRemovalLocked } = room
  const { setShowRoomPostsInHomefeed } = useSetShowRoomPostsInHomefeed({ roomId: id })
  const { setHideRoomPostsFromHomefeed } = useSetHideRoomPostsFromHomefeed({ roomId: id })
  return (
    <Row>
      <Picture>
        <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={72} border="square" />
      </Picture>
      <Checkbox
        variant={CheckboxVariant.switch}
        label={name}
        inlineLabel
        checked={!!showPostsInHomefeed}
        locked={!!homefeedRemovalLocked}
        lockedAndDeselected={!showPostsInHomefeed}
        onChange={(_, isShown) => void (isShown ? setShowRoomPostsInHomefeed() : setHideRoomPostsFromHomefeed())}
      />
    </Row>
  )
})
