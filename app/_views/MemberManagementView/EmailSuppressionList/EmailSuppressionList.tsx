/*
 * Reads the suppressed addresses and shows a grid, a message that there are none, a failure or a
 * loader. A list at hand is tested first, so it stays in view even if a later read fails. The
 * search text goes through a debounced field and a deferred copy into the filter, and the rows
 * that are left go to the grid in pages of 100.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useDeferredValue, useMemo, useState } from 'react'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Hits } from '~/_components/PagedList/Hits'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { type SuppressedEmail, useGetSuppressionEmailList } from '~/graphql/hooks/suppression/suppressionHooksIndex'
import { GridPage } from '../GridPage'
import { EmailSuppressionListColumns } from './EmailSuppressionListColumns'
import { HelpLabel } from './HelpLabel'

const PAGE_SIZE = 100
/** Else the buttons would be out of sight. */
const columnsOnPhones = { userId: false, emailId: false }
/**
 * One object for all renders, so that the grid is not given a new model each time.
 */
const allColumns = {}
const getRowId = ({ emailId }: SuppressedEmail) => emailId

/** The addresses to which the tenant sends nothing any more, and the way to have it try again. */
export function EmailSuppressionList() {
  const { data: list, ...read } = useGetSuppressionEmailList()
  // An empty list is truthy too, so having no addresses does not count as a missing read.
  const failedRead = useMissingRead(!!list, read)
  return (
    <GridPage label={<HelpLabel />}>
      {list?.length ? (
        <FilteredList list={list} />
      ) : list ? (
        <NoItemsInList
          labelId="email_suppression_list_empty"
          defaultText="There are no emails on the suppression list for this application"
        />
      ) : failedRead.failure ? (
        <FailedRead {...failedRead} />
      ) : (
        <Loader size={60} isRelative />
      )}
    </GridPage>
  )
}

/**
 * Holds the search and the page, which outlast a new list from the server as long as that has any
 * address; with none left this unmounts and both are lost.
 */
function FilteredList({ list }: { list: SuppressedEmail[] }) {
  // An object, so that each change has an identity of its own, even when the same text comes back.
  const [search, setSearch] = useState({ text: '' })
  const { isMobile } = useMobileDesktopMedia()
  const shown = useDeferredValue(search)
  const filtered = useMemo(() => {
    const wanted = shown.text.toLowerCase()
    return list.filter(({ email, userId }) => `${email ?? ''} ${userId ?? ''}`.toLowerCase().includes(wanted))
  }, [list, shown])
  // A page counts only for the search it was turned under. After a new search the two objects
  // differ, and the grid is back at page 0 without an effect to reset it.
  const [turned, setTurned] = useState({ search, page: 0 })
  return (
    <Hits filter={search.text} entries={filtered}>
      <DebouncedFilter value={search.text} onChange={(text) => setSearch({ text })} />
      <DataGrid
        autoHeight
        disableSelectionOnClick
        page={turned.search === shown ? turned.page : 0}
        onPageChange={(page) => setTurned({ search: shown, page })}
        pageSize={PAGE_SIZE}
        rowsPerPageOptions={[PAGE_SIZE]}
        getRowId={getRowId}
        rows={filtered}
        columnVisibilityModel={isMobile ? columnsOnPhones : allColumns}
        columns={EmailSuppressionListColumns}
      />
    </Hits>
  )
}
