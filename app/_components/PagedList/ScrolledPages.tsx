import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled } from 'kits/settings-theme/themeIndex'
import { useReducer, useState } from 'react'
import { ListEnd } from '~/_components/InfiniteScroll'
import { PostPlaceholder } from '~/_components/ListItems/Placeholder/PostPlaceholder'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'

export const Failure = styled('div')({ padding: '1rem 0' })

interface ScrolledPagesProps {
  /** How many rows have come. */
  count: number
  hasMore: boolean
  fetchMore: () => Promise<unknown>
  loadingFetchMore: boolean
}

/** Stands behind the rows, loads the next page when it comes near, and says why one hasn't come. */
export function ScrolledPages({ count, hasMore, fetchMore, loadingFetchMore }: ScrolledPagesProps) {
  const [failure, setFailure] = useState<unknown>()
  useOnChange(count, () => setFailure(undefined)) // the list ends elsewhere
  const [pagesTriedAgain, countPage] = useReducer((pages: number) => pages + 1, 0)
  const fetchPage = () =>
    fetchMore().then(
      () => setFailure(undefined),
      (failure) => {
        setFailure(failure)
        throw failure // so that the list's end waits until it comes into view again
      },
    )
  const again = useTryAgain(hasMore ? failure : undefined, () => fetchPage().then(countPage))
  return (
    <>
      {/* In view as long as there is nothing: a new end looks anew once the first rows have come. */}
      <ListEnd key={`${!count}-${pagesTriedAgain}`} fetchMore={fetchPage} hasMore={hasMore} />
      {again.failure ? (
        <Failure>
          <FailedRead {...again} />
        </Failure>
      ) : (
        loadingFetchMore && <PostPlaceholder />
      )}
    </>
  )
}
