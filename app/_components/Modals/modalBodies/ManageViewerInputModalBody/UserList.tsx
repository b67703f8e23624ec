/*
 * Draws a long list of members as a table that holds only the rows `useRowsInView` asks for, each
 * placed by its index. `useMemberRows` makes rows of the list that was read and keeps changed
 * members in place when another arrives. `answerOf` then lays the change from the shared store
 * over the row. `UserRow` receives the outcome as plain values, so its memo can skip members for
 * whom nothing has changed.
 */
import { useStore } from 'kits/react-tools/useStore'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useRef, useState } from 'react'
import { LongTable } from '~/_components/LongList/LongTable'
import { useRowsInView } from '~/_components/LongList/useRowsInView'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import type { ViewerInputStats } from '~/graphql/hooks/posts/postsHooksIndex'
import { answerOf, type MemberChanges, renewRows } from './memberRows'
import { type AnswerSettings, UserRow } from './UserRow'

/**
 * The height of the body, the place of each row and the choice of rows in view are all reckoned
 * with this, in px: 100 members make a body of 5600px, and the row with index 10 starts at 560px.
 */
const ROW_HEIGHT = 56

const Scroller = styled('div')({ height: '100%', overflowY: 'auto' })
const Table = styled(LongTable)({
  '--columns': 'minmax(0, 1fr) minmax(0, 1fr)',
  '&[data-check-in]': { '--columns': 'minmax(0, 1fr) 4rem minmax(0, 1fr)' },
  '&[data-check-in] tr': { gap: 0 },
  '&[data-check-in] :is(th, td):nth-of-type(2)': { justifySelf: 'center' },
  '& .form-control-root:focus-within': { outlineOffset: 0 }, // stays within its row
  '& [aria-busy=true] .form-control-root': { opacity: 0.7 },
})

/** The members of a list, also when it is read anew. */
function useMemberRows(stats: ViewerInputStats, changes: MemberChanges) {
  const [held, setHeld] = useState(() => ({ stats, rows: renewRows([], stats, {}) }))
  if (held.stats === stats) return held.rows
  const rows = renewRows(held.rows, stats, changes.get())
  // Set during drawing: React runs the component again at once with the new state, and the check
  // above then returns the held rows. Without that check this would never end.
  setHeld({ stats, rows })
  return rows
}

interface UserListProps extends AnswerSettings {
  title: string
  stats: ViewerInputStats
  showDisabled: boolean
  changes: MemberChanges
}

/** A row for each member, of which those in view are drawn. */
export function UserList({ title, stats, showDisabled, changes, ...settings }: UserListProps) {
  const rows = useMemberRows(stats, changes)
  const users = showDisabled ? rows : rows.filter(({ user }) => user.status !== 'disabled')
  const scroller = useRef<HTMLDivElement>(null)
  const list = useRef<HTMLTableSectionElement>(null)
  const changed = useStore(changes, (all) => all)

  // Stands before the return for an empty list, because hooks have to be called in the same order
  // at each drawing.
  const places = useRowsInView({ count: users.length, rowHeight: ROW_HEIGHT, scroller, list })

  if (!users.length) return <NoItemsInList labelId="no_results_found" defaultText="No results found" />
  return (
    <Scroller ref={scroller}>
      <Table aria-label={title} aria-rowcount={users.length + 1} data-check-in={settings.addCheckIn || undefined}>
        <thead>
          <tr aria-rowindex={1}>
            <T7 as="th">Name</T7>
            {settings.addCheckIn && <T7 as="th">Check in</T7>}
            <T7 as="th">Status</T7>
          </tr>
        </thead>
        <tbody ref={list} style={{ height: users.length * ROW_HEIGHT }}>
          {places.map((index) => {
            const row = users[index]!
            const { id, displayName, status } = row.user
            const change = changed[id]
            const { response, checkedIn } = answerOf(row, change)
            // No `changedAt` means that the server hasn't answered yet. After a refusal the
            // earlier entry is back, or none at all, and the row is free again.
            const isLocked = !!change && !change.changedAt
            // The heading is row 1 and indexes start at 0, so the member with index 0 is row 2.
            // Assistive technology needs these numbers, as the document holds only some of the
            // rows.
            return (
              <tr
                key={id}
                aria-rowindex={index + 2}
                aria-busy={isLocked}
                data-index={index}
                style={{ top: index * ROW_HEIGHT, height: ROW_HEIGHT }}
              >
                <UserRow
                  {...settings}
                  {...{ userId: id, displayName: displayName ?? '', status, response, checkedIn, isLocked, changes }}
                />
              </tr>
            )
          })}
        </tbody>
      </Table>
    </Scroller>
  )
}
