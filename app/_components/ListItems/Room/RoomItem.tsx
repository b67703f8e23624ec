/*
 * Draws one room as a card with its picture, label and name, and with the footer, if given, below.
 * A click hands the whole room back to `onOpen`. The component is memoised, so a new `room` object
 * or a new `onOpen` function draws the row again.
 */
import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { memo, type ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import { ListItem } from '~/navigation/SplitPane'
import { PostBase } from '../Base/PostBase'

export interface ListedRoom {
  /**
   * Without an id the card isn't clickable, whatever `clickable` says.
   */
  id?: number | null
  name?: string | null
  iconUrl?: string | null
  svgIcon?: SvgIconRecord | null
}

export interface RoomItemProps {
  room: ListedRoom
  clickable?: boolean
  /** Inside the card, under the room. */
  footerComponent?: ReactNode
  /** Stays the same function, so that only changed rows are drawn. */
  onOpen?: (room: ListedRoom) => void
}

export const RoomItem = memo(function RoomItem({ room, clickable = true, footerComponent, onOpen }: RoomItemProps) {
  const { id, name, iconUrl, svgIcon } = room
  return (
    <ListItem clickable={clickable && !!id} onClick={() => onOpen?.(room)}>
      <PostBase
        cover={<IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={128} border="square" />}
        sectionLabel={<Translate id="room" />}
        title={name ?? ''}
      />
      {footerComponent}
    </ListItem>
  )
})
