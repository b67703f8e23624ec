/*
 * Lets the user choose which of the source's rooms are copied, and which with ownership. The rooms
 * as read and the user's changes are kept apart and merged into rows; from these come both the
 * rooms put into the copy and, by the search, the rows found. Only the rows in view are drawn,
 * each placed by its index.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { useCallback, useDeferredValue, useMemo, useRef, useState } from 'react'
import { FilterInput } from '~/_components/FilterField/FilterInput'
import { useRowsInView } from '~/_components/LongList/useRowsInView'
import { Hits } from '~/_components/PagedList/Hits'
import { Translate } from '~/_translate/Translate'
import { useCopied } from './CopyUserPermissionsContext'
import { Note } from './Note'
import { type ListedRoom, RoomCheckbox, type RoomTicks } from './RoomCheckbox'

/**
 * In pixels. The style of a row, its top, the height of the list and useRowsInView all count with
 * it: the row of index 3 stands at 144.
 */
const ROW_HEIGHT = 48

/** The row that is cut off says that there are more. */
const Scroller = styled('div')({ maxHeight: 8.5 * ROW_HEIGHT, marginTop: '0.5rem', overflowY: 'auto' })
/**
 * Absolute rows give their parent no height, so the list gets its own from the number of rows
 * found.
 */
const List = styled('ul')({
  position: 'relative',
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > li': {
    position: 'absolute',
    left: 0,
    right: 0,
    display: 'grid',
    gridTemplateColumns: 'auto minmax(0, 1fr) auto',
    alignItems: 'center',
    height: ROW_HEIGHT,
  },
  '& .form-control-root:focus-within': { outlineOffset: -2 }, // stays within its row
})

interface RoomChoiceProps {
  rooms: ListedRoom[]
}

/** The search only hides rows: what was ticked is copied, in view or not. */
export function RoomChoice({ rooms }: RoomChoiceProps) {
  // By room id, and only the fields that the user has touched.
  const [changes, setChanges] = useState<Record<number, Partial<RoomTicks>>>({})
  // Merges with the earlier entry: { checked: false } followed by { isAdmin: true } keeps both.
  const change = useCallback(
    (roomId: number, next: Partial<RoomTicks>) =>
      setChanges((before) => ({ ...before, [roomId]: { ...before[roomId], ...next } })),
    [],
  )
  // The changes are spread last to win over the defaults. A room that the source administers
  // starts as checked and isAdmin; with { isAdmin: false } it is still copied, but without
  // ownership.
  const rows = useMemo(
    () => rooms.map((room) => ({ room, checked: true, isAdmin: !!room.roomUser?.isAdmin, ...changes[room.id] })),
    [rooms, changes],
  )
  // An unticked room is dropped whatever its owner box says.
  const copied = useMemo(
    () => rows.filter(({ checked }) => checked).map(({ room: { id }, isAdmin }) => ({ id, isAdmin })),
    [rows],
  )
  useCopied('rooms', copied)

  const [search, setSearch] = useState('')
  const wanted = useDeferredValue(search) // typing goes first
  // A name matches by any part and in any case, an id only as a whole: 12 does not find room 123
  // by its id.
  const found = rows.filter(
    ({ room: { id, name } }) => name?.toLowerCase().includes(wanted.toLowerCase()) || `${id}` === wanted,
  )
  const scroller = useRef<HTMLDivElement>(null)
  const list = useRef<HTMLUListElement>(null)
  const places = useRowsInView({ count: found.length, rowHeight: ROW_HEIGHT, scroller, list })

  // Stands below the hooks, which have to run at every render. The empty list is still put into
  // the copy, so a source without rooms can be copied.
  if (!rooms.length)
    return (
      <Note>
        <Translate id="no_rooms_found" />
      </Note>
    )
  return (
    <Hits filter={search} entries={found}>
      <FilterInput labelId="search_rooms_placeholder" value={search} onChange={setSearch} />
      <Scroller ref={scroller}>
        <List ref={list} style={{ height: found.length * ROW_HEIGHT }}>
          {places.map((index) => {
            // The places are indexes into found. As only some rows are in the document,
            // aria-setsize and aria-posinset tell the full count and the position, counted from 1.
            const row = found[index]!
            return (
              <li
                key={row.room.id}
                data-index={index}
                aria-setsize={found.length}
                aria-posinset={index + 1}
                style={{ top: index * ROW_HEIGHT }}
              >
                <RoomCheckbox {...row} onChange={change} />
              </li>
            )
          })}
        </List>
        {!found.length && (
          <Note>
            <Translate id="no_results_found" />
          </Note>
        )}
      </Scroller>
    </Hits>
  )
}
