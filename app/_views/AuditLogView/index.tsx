/*
 * Shows the audit log page by page, with settings above it. A single `View` state holds page size,
 * filters and cursors; `toFilters` and the last cursor turn it into the query, whose answer feeds
 * the grid. Settings and grid both write to it through `change`.
 */
import { isEqual } from 'es-toolkit/predicate'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { CursorGrid } from '~/_components/DataGrid/CursorGrid'
import { GridSheet } from '~/_components/DataGrid/GridSheet'
import { Hits } from '~/_components/PagedList/Hits'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { Translate } from '~/_translate/Translate'
import { useGetAuditLog } from '~/graphql/hooks/auditLog/useGetAuditLog'
import { columns } from './columns'
import { emptyFields, type FilterFields, toFilters } from './filters'
import { SettingsPanel } from './SettingsPanel'

const DEFAULT_PAGE_SIZE = 25

const Screen = styled('div')({ height: '100%', overflowY: 'auto' })
const Heading = styled(T3)({ padding: '1rem 1rem 0', textAlign: 'center' })

interface View {
  take: number
  filters: FilterFields
  /** After which entry each page up to the one shown begins. */
  cursors: (number | undefined)[]
}
/**
 * The first page begins after no entry. The length of the list is the page number: `[undefined,
 * 386, 361]` is the third page.
 */
const firstPage: View['cursors'] = [undefined]

/** Who has changed what, and when. */
export default function AuditLogView() {
  const [{ take, filters, cursors }, setView] = useState<View>({
    take: DEFAULT_PAGE_SIZE,
    filters: emptyFields,
    cursors: firstPage,
  })
  const { data, isAnswered, nextCursor, ...read } = useGetAuditLog({
    ...toFilters(filters),
    cursor: cursors.at(-1),
    take,
  })
  const failedRead = useMissingRead(isAnswered, read)
  // The order matters: a new page size or filter falls back to the first page, since old cursors
  // don't fit it, while cursors given in `part` win.
  const change = (part: Partial<View>) => setView((before) => ({ ...before, cursors: firstPage, ...part }))

  const apply = (next: FilterFields) => {
    // The same filters on the first page would leave the query as it is and ask nothing, so it is
    // refetched by hand.
    if (cursors.length > 1 || !isEqual(next, filters)) change({ filters: next })
    else void read.refetch().catch(() => {}) // `error` tells of it
  }
  return (
    <Screen>
      <GridSheet
        header={
          <Heading as="h1">
            <Translate id="audit_log" />
          </Heading>
        }
      >
        <SettingsPanel pageSize={take} setPageSize={(take) => change({ take })} filters={filters} onApply={apply} />
        <Hits
          filter={filters}
          entries={data.auditLogEntries}
          loading={!isAnswered}
          hasMore={data.auditLogEntries.length < data.totalEntryCount}
        >
          <CursorGrid
            failedRead={failedRead}
            take={take}
            cursors={cursors}
            nextCursor={nextCursor}
            onCursorsChange={(cursors) => change({ cursors })}
            rowCount={data.totalEntryCount}
            loading={!isAnswered}
            rows={data.auditLogEntries}
            columns={columns}
          />
        </Hits>
      </GridSheet>
    </Screen>
  )
}
