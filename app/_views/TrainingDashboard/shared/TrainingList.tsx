import type { ComponentProps, ReactElement } from 'react'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'

type PagedListProps = ComponentProps<typeof PagedList>

export interface TrainingListProps<Entry> extends Pick<PagedListProps, 'whenEmpty'> {
  /** What the paged query hands over. */
  list: Omit<PagedListProps, 'entries' | 'filter' | 'loadingId' | 'whenEmpty' | 'children'> & { data?: Entry[] }
  /** What it has been asked for with. */
  filters: { query: string; completeness: string; fieldFilters?: Record<string, string> }
  children: (entry: Entry) => ReactElement
}

/** Courses or learners, page by page. */
export const TrainingList = <Entry extends { id: number }>({
  list: { data, ...list },
  whenEmpty,
  filters,
  children,
}: TrainingListProps<Entry>) => {
  const { query, completeness, fieldFilters = {} } = filters
  // that nothing was found only those read who have looked for something
  const isFiltered = !!query || completeness !== 'all' || Object.values(fieldFilters).some(Boolean)
  return (
    <PagedList
      {...list}
      entries={data}
      filter={filters}
      loadingId="loading"
      whenEmpty={isFiltered ? <NoItemsInList /> : whenEmpty}
    >
      <GlidingRows ids={data?.map(({ id }) => id) ?? []}>{data?.map(children)}</GlidingRows>
    </PagedList>
  )
}
