import { defaultRangeExtractor, type Range, useVirtualizer } from '@tanstack/react-virtual'
import { useStore } from 'kits/react-tools/useStore'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useRef } from 'react'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import type { ViewerInputStats } from '~/graphql/hooks/posts/postsHooksIndex'
import { answerOf, type MemberChanges } from './memberRows'
import { type AnswerSettings, UserRow } from './UserRow'
import { useMemberRows } from './useMemberRows'

const ROW_HEIGHT = 56

const Scroller = styled('div')({ height: '100%', overflowY: 'auto', scrollPaddingTop: '2rem' })
/** Its rows are grids, since only some of them are there to share the width by. */
const Table = styled('table')(({ theme: { color } }) => ({
  '&, & > tbody': { display: 'block' },
  '& tr': {
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 1fr) minmax(0, 1fr)',
    alignItems: 'center',
    gap: '0.5rem',
    boxSizing: 'border-box',
    padding: '0 1rem',
  },
  '&[data-check-in] tr': { gridTemplateColumns: 'minmax(0, 1fr) 4rem minmax(0, 1fr)', gap: 0 },
  '& th, & td': { padding: 0, textAlign: 'start' },
  '&[data-check-in] :is(th, td):nth-of-type(2)': { justifySelf: 'center' },
  '& > thead': {
    position: 'sticky',
    top: 0,
    zIndex: 1,
    display: 'block',
    background: color.white,
    color: color.neutral[500],
  },
  '& > thead > tr': { height: '2rem', borderBottom: `1px solid ${color.neutral[200]}` },
  '& > tbody': { position: 'relative' },
  '& .form-control-root:focus-within': { outlineOffset: 0 }, // stays within its row
  '& [aria-busy=true] .form-control-root': { opacity: 0.7 },
  '& > tbody > tr': {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderBottom: `1px solid ${color.neutral[100]}`,
  },
}))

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
  const changed = useStore(changes, (all) => all)

  /** The row with the focus is always there, or scrolling would take the focus away; and so are those that Tab leads to. */
  const rangeExtractor = (range: Range) => {
    const places = defaultRangeExtractor(range)
    const focused = scroller.current?.querySelector<HTMLElement>('[data-index]:focus-within')?.dataset.index
    if (focused === undefined) return places
    const around = [-1, 0, 1].map((step) => Number(focused) + step).filter((place) => users[place])
    return [...new Set([...places, ...around])].sort((a, b) => a - b)
  }
  const virtualizer = useVirtualizer({
    count: users.length,
    getScrollElement: () => scroller.current,
    estimateSize: () => ROW_HEIGHT,
    overscan: 2,
    rangeExtractor,
    useFlushSync: false,
  })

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
        <tbody style={{ height: users.length * ROW_HEIGHT }}>
          {virtualizer.getVirtualItems().map(({ index }) => {
            const row = users[index]
            if (!row) return null
            const { id, displayName, status } = row.user
            const change = changed[id]
            const { response, checkedIn } = answerOf(row, change)
            const isLocked = !!change && !change.changedAt
            return (
              <tr
                key={id}
                aria-rowindex={index + 2}
                aria-busy={isLocked}
                data-index={index}
                style={{ top: index * ROW_HEIGHT }}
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
