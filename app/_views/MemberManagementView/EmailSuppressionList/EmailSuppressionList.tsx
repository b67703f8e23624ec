import { Loader } from 'kits/loaders/loaderIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useMemo, useState } from 'react'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { type SuppressedEmail, useGetSuppressionEmailList } from '~/graphql/hooks/suppression/suppressionHooksIndex'
import { GridPage } from '../GridPage'
import { EmailSuppressionListColumns } from './EmailSuppressionListColumns'
import { HelpLabel } from './HelpLabel'

const PAGE_SIZE = 100
/** Else the buttons would be out of sight. */
const columnsOnPhones = { userId: false, emailId: false }
const allColumns = {}

/** The addresses to which the tenant sends nothing any more, and the way to have it try again. */
export function EmailSuppressionList() {
  const { data: list, ...read } = useGetSuppressionEmailList()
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

function FilteredList({ list }: { list: SuppressedEmail[] }) {
  const [search, setSearch] = useState('')
  const [page, setPage] = useState(0)
  const { isMobile } = useMobileDesktopMedia()
  const filtered = useMemo(() => {
    const wanted = search.toLowerCase()
    return list.filter(({ email, userId }) => `${email ?? ''} ${userId ?? ''}`.toLowerCase().includes(wanted))
  }, [list, search])
  const handleSearch = (text: string) => {
    setSearch(text)
    setPage(0)
  }
  return (
    <>
      <DebouncedFilter value={search} onChange={handleSearch} />
      <DataGrid
        autoHeight
        disableSelectionOnClick
        page={page}
        onPageChange={setPage}
        pageSize={PAGE_SIZE}
        rowsPerPageOptions={[PAGE_SIZE]}
        getRowId={({ emailId }) => emailId}
        rows={filtered}
        columnVisibilityModel={isMobile ? columnsOnPhones : allColumns}
        columns={EmailSuppressionListColumns}
      />
    </>
  )
}
