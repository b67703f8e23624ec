import { NetworkStatus, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { differenceBy } from 'es-toolkit/array'
import { isEqual } from 'es-toolkit/predicate'
import { useCallback, useMemo } from 'react'

interface Cursor {
  page: number | null
  lastId: number | null
  hasMore: boolean | null
}
/** A document's data: one root field, whose answer has a cursor beside the list. */
type PagedData = Record<string, { cursor: Cursor | null } | null>
type Answer<Data> = NonNullable<Data[keyof Data]>

const PAGE_SIZE = 30

export type PagedFetchPolicy = 'cache-first' | 'cache-and-network' | 'network-only'

interface PagedQueryOptions<Data, Input> {
  /** That of the first page, without a cursor. */
  input: Input
  /** What further pages ask for otherwise. Keep it the same object. */
  further?: Partial<Input>
  /** The field that holds the entries. */
  list: keyof Answer<Data>
  fetchPolicy?: PagedFetchPolicy
}

/** A list that is asked for again while an earlier request runs needs an answer of its own: that of the first is older. */
const context = { queryDeduplication: false }

const answerOf = <Data extends PagedData>(data: Data | null | undefined) =>
  (Object.values(data ?? {})[0] ?? undefined) as Answer<Data> | undefined

const entriesOf = (answer: object, list: PropertyKey) =>
  ((answer as Record<PropertyKey, unknown>)[list] ?? []) as { id: unknown }[]

/** The answer as the server would give it now, as far as the cache knows: it brings no more than the first page. */
function firstPageOf<Answer extends object>(answer: Answer, list: keyof Answer, pageSize: number): Answer {
  const entries = entriesOf(answer, list)
  return entries.length > pageSize ? { ...answer, [list]: entries.slice(0, pageSize) } : answer
}

/**
 * A list that comes page by page. It grows in the cache, where it stands under the input of its first page; what the
 * first answer tells beside entries and cursor stays. While a list is opened anew only the first page of a longer one in
 * the cache shows, or who scrolls on would be thrown back by the answer.
 */
export function usePagedQuery<Data extends PagedData, Input extends object>(
  document: TypedDocumentNode<Data, { input: Input }>,
  { input, further, list, fetchPolicy }: PagedQueryOptions<Data, Input>,
) {
  const { data, loading, error, networkStatus, refetch, observable } = useQuery(document, {
    variables: { input },
    fetchPolicy,
    context,
  })
  const isOpening = networkStatus === NetworkStatus.loading || networkStatus === NetworkStatus.setVariables
  const { pageSize = PAGE_SIZE } = input as { pageSize?: number }
  const answer = useMemo(() => {
    const held = answerOf(data)
    return held && isOpening ? firstPageOf(held, list, pageSize) : held
  }, [data, isOpening, list, pageSize])

  const fetchMore = useCallback(async () => {
    const { variables } = observable
    const cursor = answerOf(observable.getCurrentResult().data as Data | undefined)?.cursor
    if (!cursor) return
    const { page, lastId } = cursor
    await observable.fetchMore({
      variables: { input: { ...variables.input, ...further, cursor: { page, lastId } } },
      updateQuery(held, { fetchMoreResult }) {
        const before = answerOf(held as Data)
        const more = answerOf(fetchMoreResult as Data)
        // Another list may be shown meanwhile, or this one have another end: by a refetch or by a second call.
        const isNext = isEqual(observable.variables, variables) && isEqual(before?.cursor, cursor)
        if (!before || !more || !isNext) return held
        // Pages may overlap. Within one page several entries may share an id, like notices about one post: they stay.
        const shown = entriesOf(before, list)
        const entries = [...shown, ...differenceBy(entriesOf(more, list), shown, ({ id }) => id)]
        return { [Object.keys(held)[0]!]: { ...before, cursor: more.cursor, [list]: entries } } as typeof held
      },
    })
  }, [observable, further, list])

  return {
    answer,
    loading,
    /** The first page is on its way, for a list that was not shown before. */
    isOpening,
    error,
    loadingFetchMore: networkStatus === NetworkStatus.fetchMore,
    loadingRefetch: networkStatus === NetworkStatus.refetch,
    hasMore: isOpening ? undefined : (answer?.cursor?.hasMore ?? undefined),
    fetchMore,
    refetch,
  }
}
