/*
 * Heads a room's list with its icon, name and buttons. It can render before the room has arrived,
 * when `room` is an empty object: a loader then stands for the name, and the icon's square stays
 * empty but keeps its place. A right click on the header offers to reindex the room.
 */
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { useTheme } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { useHandleReindex } from '~/_helpers/hooks/useHandleReindex'
import { Translate } from '~/_translate/Translate'
import { HeaderIcon } from './HeaderIcon'
import type { HeaderRoom } from './HeaderRoom'
import { ListHeader } from './ListHeader'
import { RoomListTopRightButtons } from './RoomListTopRightButtons'

interface RoomListHeaderProps {
  /**
   * Its fields may all be undefined, so each use has to cope with that.
   */
  room: HeaderRoom
  /** The room is still to arrive. */
  loading?: boolean
}

export function RoomListHeader({ room, loading }: RoomListHeaderProps) {
  const { color } = useTheme()
  const { handleReindex, reindexTypes } = useHandleReindex()
  const { id, name } = room
  const offerReindex = (event: MouseEvent) => {
    const title = <Translate id="reindex_individual_label" extraProps={{ type: 'room', name }} />
    // Until the id is known there is nothing to reindex, and the event is left to the browser,
    // which opens its own menu.
    if (id) handleReindex({ event, title, type: reindexTypes.room, id })
  }
  return (
    <ListHeader
      name={name}
      onContextMenu={offerReindex}
      loading={loading}
      topLeftComponent={
        <HeaderIcon>
          {!loading && (
            <IconImageSvgPreview
              key={id} // an image without an address keeps the last one's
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
          )}
        </HeaderIcon>
      }
      topRightComponent={<RoomListTopRightButtons room={room} />}
    />
  )
}
