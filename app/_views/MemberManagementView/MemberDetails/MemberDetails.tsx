/*
 * Reads one page of members at a time and shows it in a grid, with a search field and two counts
 * above. Search text and the last cursor decide what is read; the grid changes the cursors when
 * pages are turned, and a new search puts them back to the start. The count in the tools follows
 * the search, while the one beside the download button does not shrink with it.
 */
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { Icon } from 'kits/icons/iconIndex'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { Row, T4, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { CursorGrid } from '~/_components/DataGrid/CursorGrid'
import { GridTools } from '~/_components/DataGrid/GridSheet'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { Translate } from '~/_translate/Translate'
import { useAppMemberDetails } from '~/graphql/hooks/user/query'
import { GridPage } from '../GridPage'
import { MemberDetailsColumns } from './MemberDetailsColumns'
import { MemberDetailsDownloadButton } from './MemberDetailsDownloadButton'

const DEFAULT_PAGE_SIZE = 100

/** The members of the tenant and how they can be reached, page by page. */
export function MemberDetails() {
  const [searchValue, setSearchValue] = useState('')
  /** Where each page up to the one shown begins. */
  const [cursors, setCursors] = useState([0])
  const { data, isAnswered, nextCursor, ...read } = useAppMemberDetails({
    searchValue,
    cursor: cursors.at(-1),
    take: DEFAULT_PAGE_SIZE,
  })
  // Goes by isAnswered rather than by data, whose total is read below even before there is an
  // answer.
  const failedRead = useMissingRead(isAnswered, read)
  // Set while rendering, which makes React render again at once; the comparison ends this after
  // one round. With 102 members and a search that finds 101, it stays at 102.
  const [largestTotal, setLargestTotal] = useState(0)
  if (data.totalMembers > largestTotal) setLargestTotal(data.totalMembers)

  // Both change together, since a cursor from the former result could lie beyond the end of the
  // new one.
  const handleSearch = (text: string) => {
    setSearchValue(text)
    setCursors([0])
  }

  return (
    <GridPage label={<Translate id="member_details" />}>
      <GridTools>
        <DebouncedFilter labelId="filter_members" value={searchValue} onChange={handleSearch} />
        {!failedRead.failure && (
          <T6 role="status">
            {(isAnswered || largestTotal > 0) && (
              <Translate id="users_found" extraProps={{ smart_count: data.totalMembers }} />
            )}
          </T6>
        )}
      </GridTools>
      {!largestTotal && !isAnswered && !failedRead.failure && <ContentLoader width="16rem" height="2.5rem" />}
      {largestTotal > 0 && (
        <Row gap={0}>
          <Icon icon={faUsers} />
          <T4>
            <Translate id="total_users" extraProps={{ smart_count: largestTotal }} />
          </T4>
          <MemberDetailsDownloadButton />
        </Row>
      )}
      <CursorGrid
        failedRead={failedRead}
        take={DEFAULT_PAGE_SIZE}
        cursors={cursors}
        nextCursor={nextCursor}
        onCursorsChange={setCursors}
        rowCount={data.totalMembers}
        loading={!isAnswered}
        rows={data.appMemberDetails}
        columns={MemberDetailsColumns}
      />
    </GridPage>
  )
}
