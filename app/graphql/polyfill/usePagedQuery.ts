import { NetworkStatus, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { differenceBy } from 'es-toolkit/array'
import { isEqual } from 'es-toolkit/predicate'
import { useCallback } from 'react'

interface Cursor {
  page: number | null
  lastId: number | null
  hasMore: boolean | null
}
/** A document's data: one root field, whose answer has a cursor beside the list. */
type PagedData = Record<string, { cursor: Cursor | null } | null>
type Answer<Data> = NonNullable<Data[keyof Data]>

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

const answerOf = <Data extends PagedData>(data: Data | null | undefined) =>
  (Object.values(data ?? {})[0] ?? undefined) as Answer<Data> | undefined

const entriesOf = (answer: object, list: PropertyKey) =>
  ((answer as Record<PropertyKey, unknown>)[list] ?? []) as { id: unknown }[]

/**
 * A list that comes page by page. It grows in the cache, where it stands under the input of its first page; what the
 * first answer tells beside entries and cursor stays.
 */
export function usePagedQuery<Data extends PagedData, Input extends object>(
  document: TypedDocumentNode<Data, { input: Input }>,
  { input, further, list, fetchPolicy }: PagedQueryOptions<Data, Input>,
) {
  const { data, loading, error, networkStatus, refetch, observable } = useQuery(document, {
    variables: { input },
    fetchPolicy,
  })
  const answer = answerOf(data)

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
    error,
    loadingFetchMore: networkStatus === NetworkStatus.fetchMore,
    loadingRefetch: networkStatus === NetworkStatus.refetch,
    hasMore: answer?.cursor?.hasMore ?? undefined,
    fetchMore,
    refetch,
  }
}
