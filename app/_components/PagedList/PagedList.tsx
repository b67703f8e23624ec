import { clamp } from 'es-toolkit/math'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { type ReactNode, useEffect, useReducer, useRef, useState } from 'react'
import { ListEnd } from '~/_components/InfiniteScroll'
import { ListPlaceholder, PostPlaceholder } from '~/_components/ListItems/Placeholder/PostPlaceholder'
import { isGone } from '~/_components/ReadFailure/isGone'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { SkipButton } from '~/_components/SkipButton/SkipButton'
import { Translate } from '~/_translate/Translate'
import { NextPageButton } from './NextPageButton'

const Failure = styled('div')({ padding: '1rem 0' })
/** Keeps the last row clear of what floats over the pane's lower edge. */
const Room = styled('div')({ height: '3rem' })

interface PagedListProps {
  /** What the list holds; undefined until an answer has come. */
  entries: readonly unknown[] | undefined
  /** What the paged query tells of itself. */
  loading: boolean
  isOpening: boolean
  error?: Error
  refetch: () => Promise<unknown>
  fetchMore: () => Promise<unknown>
  hasMore?: boolean
  loadingFetchMore: boolean
  /** The phrase for the first page's loading. */
  loadingId: string
  /** How many rows will come, where that is known: the list then takes about as much room from the start. */
  expected?: number
  /** Pulling the pane down loads the list anew. */
  isPullable?: boolean
  /** The phrase of a button that loads the next page, which scrolling does without one. */
  moreId?: string
  padded?: boolean
  /** Says what is missing, and perhaps what to do about it. */
  whenEmpty: ReactNode
  /** The rows, and what stands above them once they have come. */
  children: ReactNode
}

/**
 * A list that comes page by page, in each of its states: loading, failed, empty, with rows, with more of them coming. It
 * tells the member of every failure, in the place of the rows or by a toast over them: an earlier list stays where a reload
 * fails.
 */
export function PagedList({
  entries,
  loading,
  isOpening,
  error,
  refetch,
  fetchMore,
  hasMore = false,
  loadingFetchMore,
  loadingId,
  expected = Number.POSITIVE_INFINITY,
  isPullable = false,
  moreId,
  padded = false,
  whenEmpty,
  children,
}: PagedListProps) {
  const { enqueueError } = useErrorSnackbar()
  const { setReload, scrollToTop } = useScrollContext()
  useEffect(() => {
    if (!isPullable) return
    const timer = setTimeout(() => setReload(() => refetch().catch(() => {})), 1) // a new tab clears it at first
    return () => {
      clearTimeout(timer)
      setReload() // what takes the place of the list may have nothing to reload
    }
  }, [isPullable, refetch, setReload])

  const end = useRef<HTMLSpanElement>(null)
  const [pageFailure, setPageFailure] = useState<unknown>()
  useOnChange(entries?.length, () => setPageFailure(undefined)) // the list ends elsewhere
  const [pagesTriedAgain, countPage] = useReducer((count: number) => count + 1, 0)
  const fetchPage = () =>
    fetchMore().then(
      () => setPageFailure(undefined),
      (failure) => {
        setPageFailure(failure)
        throw failure // so that the list's end waits until it comes into view again
      },
    )
  const pageAgain = useTryAgain(hasMore ? pageFailure : undefined, () => fetchPage().then(countPage))

  // A list that the server doesn't name isn't an empty one.
  const again = useTryAgain(error ?? (entries || loading ? undefined : isGone), () => refetch().then(scrollToTop))
  // That there is nothing only an answer can say, not what an earlier visit found.
  const hasNothing = !entries || (!entries.length && (isOpening || !!again.failure))
  useEffect(() => {
    if (error && !hasNothing) enqueueError(error)
  }, [error, hasNothing, enqueueError])

  if (hasNothing) {
    if (loading && !again.isTrying) {
      return <ListPlaceholder text={<Translate id={loadingId} />} count={clamp(expected, 1, 6)} />
    }
    return (
      <Failure>
        <FailedRead {...again} />
      </Failure>
    )
  }
  return (
    <>
      {hasMore && !moreId && (
        // The rows never end for who goes from one to the next.
        <SkipButton type="button" onClick={() => end.current?.focus({ preventScroll: true })}>
          <Translate id="skip_list" defaultText="Skip the list" />
        </SkipButton>
      )}
      {children}
      {entries.length === 0 && !hasMore && whenEmpty}
      {moreId ? (
        <NextPageButton labelId={moreId} count={entries.length} {...{ hasMore, fetchMore }} />
      ) : (
        <>
          {/* In view as long as there is nothing: a new end looks anew once the first rows have come. */}
          <ListEnd key={`${!entries.length}-${pagesTriedAgain}`} fetchMore={fetchPage} hasMore={hasMore} />
          {pageAgain.failure ? (
            <Failure>
              <FailedRead {...pageAgain} />
            </Failure>
          ) : (
            loadingFetchMore && <PostPlaceholder />
          )}
        </>
      )}
      {padded && <Room />}
      <span ref={end} tabIndex={-1} />
    </>
  )
}
