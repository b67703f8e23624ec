import {
  type ApolloClient,
  NetworkStatus,
  type ObservableQuery,
  type OperationVariables,
  type TypedDocumentNode,
} from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { isEqual } from 'es-toolkit/predicate'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { filter, firstValueFrom } from 'rxjs'
import { createServerFailure } from '~/graphql/client/failurePhrase'
import { secondTry } from '~/graphql/client/secondTryLink'
import { pagesOf } from './readAfterLoss'
import { readAnew, unlessChanged } from './readAnew'
import { ownAnswer, useLazyRead } from './useLazyQuery'

interface Cursor {
  page: number | null
  /** Not all lists have it. */
  lastId?: number | null
  hasMore: boolean | null
}
/** A document's data: one root field, whose answer has a cursor beside the list. */
type PagedData = Record<string, { cursor: Cursor | null } | null>
type Answer<Data> = NonNullable<Data[keyof Data]>

const PAGE_SIZE = 30

const ofList = { ...ownAnswer, ...secondTry }

export type PagedFetchPolicy = 'cache-first' | 'cache-and-network' | 'network-only'

interface PagedQueryOptions<Data, Input> {
  /** That of the first page, without a cursor. */
  input: Input
  /** The field that holds the entries. */
  list: keyof Answer<Data>
  fetchPolicy?: PagedFetchPolicy
}

/** Where the next page begins, as the server takes it. */
function placeOf(cursor: Cursor) {
  const { page, lastId } = cursor
  return 'lastId' in cursor ? { page, lastId } : { page }
}

/** For the page that follows. A few documents take the cursor by itself: they have no input, or name it from the first page on. */
const variablesBehind = <Input extends object>(variables: { input?: Input }, next: Cursor) => {
  const cursor = placeOf(next)
  const { input } = variables
  return (input && !('cursor' in variables) ? { input: { ...input, cursor } } : { ...variables, cursor }) as {
    input: Input
  }
}

const answerOf = <Data extends PagedData>(data: Data | null | undefined) =>
  (Object.values(data ?? {})[0] ?? undefined) as Answer<Data> | undefined

const entriesOf = (answer: object, list: PropertyKey) =>
  ((answer as Record<PropertyKey, unknown>)[list] ?? []) as { id: unknown }[]

/** Page after page as the server has them now. The cache hears nothing of them. */
export async function* readPages<Data extends PagedData, Variables extends { input?: object }>(
  client: ApolloClient,
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  context?: object,
) {
  let next: Cursor | null | undefined
  let before: typeof next
  do {
    const page = next ? (variablesBehind(variables, next) as unknown as Variables) : variables
    const data = (await readAnew(client, { query, variables: page, context, fetchPolicy: 'no-cache' })).data as Data
    if (!answerOf(data)) throw createServerFailure()
    yield { variables: page, data }
    before = next
    next = answerOf(data)?.cursor
  } while (next?.hasMore && !isEqual(next, before)) // one that ends where it began leads nowhere
}

/** All entries of a list, for a question that no single page answers. */
export async function readAllPages<Data extends PagedData, Variables extends object, List extends keyof Answer<Data>>(
  client: ApolloClient,
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  list: List,
) {
  const entries: unknown[] = []
  for await (const { data } of readPages(client, query, variables))
    entries.push(...entriesOf(answerOf(data) ?? {}, list))
  return entries as NonNullable<Answer<Data>[List]>
}

/** The answer as the server would give it now, as far as the cache knows: it brings no more than the first page. */
function firstPageOf<Answer extends object>(answer: Answer, list: keyof Answer, pageSize: number): Answer {
  const entries = entriesOf(answer, list)
  return entries.length > pageSize ? { ...answer, [list]: entries.slice(0, pageSize) } : answer
}

const isFirstPageAsked = ({ networkStatus }: Pick<ObservableQuery.Result<unknown>, 'networkStatus'>) =>
  [NetworkStatus.loading, NetworkStatus.setVariables, NetworkStatus.refetch].includes(networkStatus)

const firstPageAnswered = <Data, Variables extends OperationVariables>(query: ObservableQuery<Data, Variables>) =>
  firstValueFrom(query.pipe(filter((result) => !isFirstPageAsked(result))), { defaultValue: undefined })

/**
 * A list that comes page by page. It grows in the cache, whose policy for the root field joins the pages. While a list
 * is opened anew only the first page of a longer one in the cache shows, or who scrolls on would be thrown back by the
 * answer. Who asks for a reload while another one is under way gets a further one after it: side by side, the older
 * answer might come last, and stay.
 */
export function usePagedQuery<Data extends PagedData, Input extends object>(
  document: TypedDocumentNode<Data, { input: Input }>,
  { input, list, fetchPolicy }: PagedQueryOptions<Data, Input>,
) {
  const { pageSize } = input as { pageSize?: number }
  const result = useQuery(document, { variables: { input }, fetchPolicy, context: ofList })
  return usePages<Data, Input>(result, list, pageSize)
}

/** A list that comes page by page, by a document that takes nothing but a cursor. */
export function usePagedQueryWithoutInput<Data extends PagedData>(
  document: TypedDocumentNode<Data, { cursor?: Partial<Cursor> | null }>,
  { list, fetchPolicy }: Omit<PagedQueryOptions<Data, never>, 'input'>,
) {
  const result = useQuery(document, { fetchPolicy, context: ofList })
  return usePages<Data, object>(result as unknown as PagedResult<Data, object>, list)
}

/** A paged list that is asked for on demand, again and again with another input; until then it is loading. */
export function useLazyPagedQuery<Data extends PagedData, Input extends object>(
  document: TypedDocumentNode<Data, { input: Input }>,
  { list }: Pick<PagedQueryOptions<Data, Input>, 'list'>,
) {
  const [run, result] = useLazyRead(document)
  const ask = useCallback((input: Input) => run({ input }), [run])
  const pages = usePages<Data, Input>(result as PagedResult<Data, Input>, list)
  const isIdle = !result.called
  return [
    ask,
    {
      ...pages,
      /** The last one to another input. */
      previousAnswer: answerOf(result.previousData as Data | undefined),
      loading: pages.loading || isIdle,
      isOpening: pages.isOpening || isIdle,
    },
  ] as const
}

type PagedResult<Data, Input> = Pick<
  useQuery.Result<Data, { input: Input }>,
  'data' | 'loading' | 'error' | 'networkStatus' | 'observable' | 'client' | 'variables'
>

function usePages<Data extends PagedData, Input extends object>(
  { data, loading, error, networkStatus, observable, client, variables }: PagedResult<Data, Input>,
  list: keyof Answer<Data>,
  pageSize = PAGE_SIZE,
) {
  const loadingRefetch = networkStatus === NetworkStatus.refetch
  const isOpening = isFirstPageAsked({ networkStatus }) && !loadingRefetch
  const answer = useMemo(() => {
    const held = answerOf(data as Data | undefined)
    return held && isOpening ? firstPageOf(held, list, pageSize) : held
  }, [data, isOpening, list, pageSize])

  const nextReload = useRef<Promise<unknown>>(undefined)
  const isBusy = useCallback(
    () => !!nextReload.current || isFirstPageAsked(observable.getCurrentResult()),
    [observable],
  )

  const latestReload = useRef(0)
  const [reloadFailure, setReloadFailure] = useState<Error>()
  useOnChange(data, () => setReloadFailure(undefined))
  useOnChange(networkStatus, () => setReloadFailure(undefined))
  const refetch = useCallback((): Promise<unknown> => {
    latestReload.current++
    if (!isBusy()) return observable.refetch()
    nextReload.current ??= firstPageAnswered(observable).then(() => {
      nextReload.current = undefined
      return observable.refetch()
    })
    return nextReload.current
  }, [observable, isBusy])

  const fetchMore = useCallback(async () => {
    // The answer to a reload would take the further page away again.
    if (isBusy()) await (nextReload.current?.catch(() => {}) ?? firstPageAnswered(observable))
    const { query, variables } = observable
    // Asked of the cache: the query itself hears of the page before only a moment later.
    const cursor = answerOf(client.readQuery<Data>({ query, variables }, true))?.cursor
    if (!cursor) return
    await observable.fetchMore({
      variables: variablesBehind(variables, cursor),
      context: secondTry, // and not that of the query: two calls for the same page share its answer
    })
  }, [observable, isBusy, client])

  /**
   * For news about a list in which somebody may have scrolled on: as many pages as are held take its place at once.
   * `isQuiet`: nobody has asked for it, so it shows neither that it is under way nor that it has failed.
   */
  const refetchHeld = useCallback(
    async ({ isQuiet = false } = {}) => {
      const { query, variables } = observable
      const countHeld = () => {
        const held = answerOf(client.readQuery<Data>({ query, variables }, true))
        return held ? entriesOf(held, list).length : 0
      }
      if (!isQuiet && (isBusy() || !countHeld())) return refetch()
      const turn = ++latestReload.current
      const isLatest = () => turn === latestReload.current // a later reload knows more
      const context = isQuiet ? undefined : secondTry // who reads quietly does so until there is an answer
      const document = query as TypedDocumentNode<Data, { input: Input }>
      const readHeld = async () => {
        if (!isLatest()) return undefined // nor does it begin anew
        const pages: { variables: { input: Input }; data: Data }[] = []
        let count = 0
        for await (const page of readPages(client, document, variables, context)) {
          if (!isLatest()) return undefined
          pages.push(page)
          count += entriesOf(answerOf(page.data) ?? {}, list).length
          if (count >= countHeld()) break
        }
        return pages
      }
      // The first page may not know what was changed before the last one came.
      const pages = await unlessChanged(readHeld).catch((error) => {
        // It says nothing about a list that was asked for since.
        if (!isQuiet && isLatest() && observable.variables === variables) setReloadFailure(error)
        throw error
      })
      if (!pages || !isLatest()) return
      setReloadFailure(undefined)
      client.cache.batch({
        update(cache) {
          for (const page of pages) cache.writeQuery({ query, ...page })
        },
      })
    },
    [observable, client, list, isBusy, refetch],
  )
  useEffect(() => {
    pagesOf.set(observable as object, () => refetchHeld({ isQuiet: true }))
  }, [observable, refetchHeld])

  return {
    answer,
    /**
     * What was asked for last, as the key of what is told of the list. Keyed by what is chosen, the next list would tell of
     * the last one's failure once more: it is drawn before it is asked for.
     */
    question: JSON.stringify(variables) as string | undefined,
    loading,
    /** The first page is on its way, for a list that was not shown before. */
    isOpening,
    error: error ?? reloadFailure,
    loadingFetchMore: networkStatus === NetworkStatus.fetchMore,
    loadingRefetch,
    hasMore: isOpening ? undefined : (answer?.cursor?.hasMore ?? undefined),
    fetchMore,
    refetch,
    refetchHeld,
  }
}
