import { Loader } from 'kits/loaders/loaderIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { Children, type ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import { ListEnd } from './ListEnd'

const Note = styled(T6)({ padding: '1rem 0', textAlign: 'center' })

interface InfiniteScrollProps<Item> {
  data?: Item[] | null
  listItemComponent: (item: Item) => ReactNode
  /** Ends with a failure when the page doesn't come. */
  fetchMore: () => Promise<unknown>
  /** The server has more pages. */
  hasMore?: boolean
  /** The first page is loading. */
  loading?: boolean
  loadingFetchMore?: boolean
  loaderText?: ReactNode
  noResultsText?: ReactNode
  loadingMoreText?: ReactNode
  hideNoResults?: boolean
}

/** A list that asks for its next page when its end comes near. */
export function InfiniteScroll<Item>({
  data,
  listItemComponent,
  fetchMore,
  hasMore = false,
  loading = false,
  loadingFetchMore = false,
  loaderText = <Translate id="loading" />,
  noResultsText = <Translate id="no_results_found" />,
  loadingMoreText = <Translate id="loading_more" />,
  hideNoResults = false,
}: InfiniteScrollProps<Item>) {
  const isFirstLoad = loading && !loadingFetchMore
  const rows = Children.toArray(data?.map((item) => listItemComponent(item)))
  return (
    <>
      {isFirstLoad ? <Loader size={40} isRelative text={loaderText} /> : rows}
      {!hideNoResults && !loading && data?.length === 0 && <Note>{noResultsText}</Note>}
      {/* The note stands below: it would push the end out and, when the page has failed, let it back in to ask without
      end. */}
      <ListEnd key={`${isFirstLoad}`} fetchMore={fetchMore} hasMore={hasMore && !isFirstLoad} />
      {loadingFetchMore && <Note role="status">{loadingMoreText}</Note>}
    </>
  )
}
