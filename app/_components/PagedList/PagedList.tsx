import { clamp } from 'es-toolkit/math'
import { useOneTaskMore } from 'kits/react-tools/useOneTaskMore'
import { styled } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { type ComponentProps, type ReactNode, useEffect, useRef } from 'react'
import { ListPlaceholder } from '~/_components/ListItems/Placeholder/PostPlaceholder'
import { isGone } from '~/_components/ReadFailure/isGone'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { InnerSkipButton } from '~/_components/SkipButton/SkipButton'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { AreHitsSaid, Hits } from './Hits'
import { NextPageButton } from './NextPageButton'
import { Failure, ScrolledPages } from './ScrolledPages'

/** Where "Skip the list" leads. The end may be far below the window, so it shows in the place of that button. */
const End = styled(InnerSkipButton)({ '&::before': { content: 'attr(data-name)' } })

/** Keeps the last row clear of what floats over the pane's lower edge. */
const Room = styled('div')({ height: '3rem' })

interface ListInItsStateProps {
  /** What the list holds; undefined until an answer has come. */
  entries: readonly unknown[] | undefined
  /** What the paged query tells of itself. */
  question: string | undefined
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

function ListInItsState({
  entries,
  question,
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
}: ListInItsStateProps) {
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

  const end = useRef<HTMLButtonElement>(null)
  const nameOfEnd = useTranslate({ id: 'list_end', defaultText: 'End of the list' })
  // A list that the server doesn't name isn't an empty one.
  const again = useTryAgain(error ?? (entries || loading ? undefined : isGone), () => refetch().then(scrollToTop))
  // That there is nothing only an answer can say, not what an earlier visit found.
  const hasNothing = !entries || (!entries.length && (isOpening || !!again.failure))
  useEffect(() => {
    if (error && !hasNothing) enqueueError(error)
  }, [error, hasNothing, enqueueError])

  const isComing = useOneTaskMore(hasNothing && loading && !again.isTrying)
  if (isComing) return <ListPlaceholder text={<Translate id={loadingId} />} count={clamp(expected, 1, 6)} />
  if (hasNothing) {
    return (
      <Failure>
        <FailedRead {...again} />
      </Failure>
    )
  }
  const pages = { count: entries.length, hasMore, fetchMore }
  return (
    <>
      {hasMore && !moreId && (
        // The rows never end for who goes from one to the next.
        <InnerSkipButton type="button" onClick={() => end.current?.focus({ preventScroll: true })}>
          <Translate id="skip_list" defaultText="Skip the list" />
        </InnerSkipButton>
      )}
      <AreHitsSaid value={false}>{children}</AreHitsSaid>
      {entries.length === 0 && !hasMore && whenEmpty}
      {/* what the next list tells of further pages is about its own */}
      {moreId ? (
        <NextPageButton key={question} labelId={moreId} {...pages} />
      ) : (
        <ScrolledPages key={question} {...pages} loadingFetchMore={loadingFetchMore} />
      )}
      {padded && <Room />}
      <End as="span" ref={end} tabIndex={-1} data-name={nameOfEnd} />
    </>
  )
}

interface PagedListProps extends ListInItsStateProps {
  /** What members narrow the list by, such as a keyword: they hear how many hits each change of it has brought. */
  filter?: ComponentProps<typeof Hits>['filter']
}

/**
 * A list that comes page by page, in each of its states: loading, failed, empty, with rows, with more of them coming. It
 * tells the member of every failure, in the place of the rows or by a toast over them: an earlier list stays where a reload
 * fails.
 */
export function PagedList({ filter, ...list }: PagedListProps) {
  const { entries, loading, error, hasMore } = list
  return (
    <Hits {...{ filter, entries, loading, error, hasMore }}>
      <ListInItsState {...list} />
    </Hits>
  )
}
