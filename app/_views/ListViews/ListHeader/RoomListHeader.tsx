import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { HeaderIcon } from './HeaderIcon'
import type { HeaderRoom } from './HeaderRoom'
import { ListHeader } from './ListHeader'
import { RoomListTopRightButtons } from './RoomListTopRightButtons'

interface RoomListHeaderProps {
  room: HeaderRoom
  /** The room is still to arrive. */
  loading?: boolean
}

export function RoomListHeader({ room, loading }: RoomListHeaderProps) {
  const { color } = useTheme()
  return (
    <ListHeader
      name={room.name}
      loading={loading}
      topLeftComponent={
        <HeaderIcon>
          <IconImageSvgPreview
            key={room.id} // an image without an address keeps the last one's
            src={room.iconUrl}
            svgIcon={room.svgIcon}
            size={80}
            border="square"
            fallbackSvgIcon={{
              name: 'faBroadcastTower',
              backgroundColor: color.neutral[50],
              color: color.primary,
            }}
          />
        </HeaderIcon>
      }
      topRightComponent={<RoomListTopRightButtons room={room} />}
    />
  )
}
