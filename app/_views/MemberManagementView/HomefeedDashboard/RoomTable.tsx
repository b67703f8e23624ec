/*
 * Draws a table of rooms in which only the rows near the visible part exist. The hook picks their
 * indexes from the scroll panel and the body element, while the body keeps the height of the full
 * list. Hook, body and rows must all use the same ROW_HEIGHT, or rows would appear in the wrong
 * place.
 */
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, useRef } from 'react'
import { LongTable } from '~/_components/LongList/LongTable'
import { useRowsInView } from '~/_components/LongList/useRowsInView'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { RoomHomefeedSettingsRow } from './RoomHomefeedSettingsRow'

const ROW_HEIGHT = 48

const Table = styled(LongTable)({
  '--columns': 'minmax(0, 6fr) minmax(4rem, 1fr) minmax(3.5rem, 1fr)',
  '& tr': { padding: '0 0.5rem' },
})

interface RoomTableProps {
  rooms: ComponentProps<typeof RoomHomefeedSettingsRow>['room'][]
}

export function RoomTable({ rooms }: RoomTableProps) {
  const { panel } = useScrollContext()
  const list = useRef<HTMLTableSectionElement>(null)
  const places = useRowsInView({ count: rooms.length, rowHeight: ROW_HEIGHT, scroller: panel, list })
  // The ARIA numbers describe the full table, header included. With 200 rooms the row count is 201
  // and the body is 9600 pixels high; the room at index 10 sits at 480 and has row index 12.
  return (
    <Table aria-rowcount={rooms.length + 1}>
      <thead>
        <tr aria-rowindex={1}>
          {['rooms', 'hide', 'lock'].map((id) => (
            <T7 as="th" key={id}>
              <Translate id={id} />
            </T7>
          ))}
        </tr>
      </thead>
      <tbody ref={list} style={{ height: rooms.length * ROW_HEIGHT }}>
        {places.map((index) => {
          const room = rooms[index]!
          return (
            <tr
              key={room.id}
              aria-rowindex={index + 2}
              data-index={index}
              style={{ top: index * ROW_HEIGHT, height: ROW_HEIGHT }}
            >
              <RoomHomefeedSettingsRow room={room} />
            </tr>
          )
        })}
      </tbody>
    </Table>
  )
}
