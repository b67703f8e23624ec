import type { ComponentProps, ReactElement } from 'react'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'

type PagedListProps = ComponentProps<typeof PagedList>

interface TrainingListProps<Entry> extends Pick<PagedListProps, 'loadingId'> {
  /** What the paged query hands over. */
  list: Omit<PagedListProps, 'entries' | 'loadingId' | 'whenEmpty' | 'children'> & { data?: Entry[] }
  /** The phrase for a list without any entry. */
  emptyId: string
  /** Entries may only have been left out. */
  isFiltered: boolean
  children: (entry: Entry) => ReactElement
}

/** Courses or learners, page by page. */
export const TrainingList = <Entry extends { id: number }>({
  list: { data, ...query },
  loadingId,
  emptyId,
  isFiltered,
  children,
}: TrainingListProps<Entry>) => (
  <PagedList
    {...query}
    entries={data}
    loadingId={loadingId}
    whenEmpty={<NoItemsInList labelId={isFiltered ? 'no_results' : emptyId} />}
  >
    <GlidingRows ids={data?.map(({ id }) => id) ?? []}>{data?.map(children)}</GlidingRows>
  </PagedList>
)
