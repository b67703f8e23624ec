import { ApolloLink, CombinedGraphQLErrors, type Observable } from '@apollo/client'
import { getMainDefinition, isMutationOperation, isQueryOperation } from '@apollo/client/utilities'
import { memoize } from 'es-toolkit'
import { isNil } from 'es-toolkit/predicate'
import { type DocumentNode, Kind } from 'graphql'
import { defer, finalize, mergeMap, of, Subject, shareReplay, tap } from 'rxjs'
import { forgetAhead, questionKey } from './askAhead'
import { typePolicies } from './typePolicies'

type Answer = ApolloLink.Result
type Part = { __typename?: string; id?: unknown }

/**
 * Sent again and again while somebody writes, chats, watches a film or is merely there. These matter to what shows their own
 * record, and to nothing else.
 */
const asides = [
  ...['UpdatePostDraft', 'UpdatePrivatePostDraft', 'SavePostCommentDraft'],
  ...['SendChatMessage', 'MarkAllChatMessagesRead', 'NotifyUserIsTypingInRoom'],
  ...['NotifyUserIsOnline', 'UpdateUserActivity', 'UpdateUsersActivity'],
  ...['TrackUserVideoViewTime', 'SetUserClientTutorialSettings', 'ToggleCategory'],
]

/** Begun by itself once somebody writes, and tried again until it has worked. Lists have to know of it all the same. */
const beginnings = ['CreatePostDraft', 'CreatePrivatePostDraft', 'CreatePostCommentDraft']

interface Change {
  isAside: boolean
  /** The record that it was answered with; many are answered without one. */
  record?: string
}

interface ChangeEnd {
  isAside: boolean
  /** Nobody has pressed anything for it. */
  isByItself: boolean
  /** Errors within an answer, too. */
  failure?: unknown
}
/** Tells of each mutation that was answered, or has failed. */
export const changeEnds = new Subject<ChangeEnd>()

/** What has been changed since each question was asked that waits for its answer. */
const changesSince = new Set<Change[]>()

/** For news of a record, which others have changed: answers that tell of it and are under way may be older. */
export function noteNews(record: Part) {
  forgetAhead()
  for (const changes of changesSince) changes.push({ isAside: true, record: keyOf(record) })
}

const keyOf = (part: Part | null | undefined) =>
  part?.__typename && !isNil(part.id) ? `${part.__typename} ${part.id}` : undefined

const holds = (part: unknown, record: string): boolean =>
  !!part &&
  typeof part === 'object' &&
  (keyOf(part as Part) === record || Object.values(part).some((inner) => holds(inner, record)))

/** An answer without records undoes nothing. Some of these questions have a report mailed, which mustn't come twice. */
const asksForRecords = memoize((query: DocumentNode) =>
  getMainDefinition(query).selectionSet.selections.some(
    (field) => field.kind !== Kind.FIELD || field.selectionSet || typePolicies.Query!.fields![field.name.value],
  ),
)

/** Whether an answer tells of the record that was changed. */
const tellsOf = ({ data }: Answer, { record }: Change) => !!record && holds(data, record)

/**
 * In the context of a question that only the server can answer: what a save goes by, and whatever passes the cache. Its answer
 * is waited for until no change has come in between.
 */
export const serversWord = { isServersWord: true }
/** The same for a question that is asked on while its screen goes on. */
const isAskedOn = { isAskedOn: true, isAhead: false, queryDeduplication: false }

/** The questions that are asked until no change has come in between. All who wait for the same answer share it. */
const askedAgain = new Map<string, Observable<Answer>>()

/**
 * Screens read records anew while their member goes on changing them. An answer that was asked for before a change may not
 * know of it, and would take it away from the screen: then the same is asked once more. The screen doesn't wait for that
 * where the answer tells nothing of what was changed, nor where somebody goes on with changes: it shows what the client
 * knows by then, and the newest answer as soon as there is one.
 */
export const freshRecordLink = new ApolloLink((operation, forward) => {
  const { client, query, variables, operationName = '' } = operation // the links below may change its query
  if (isMutationOperation(query)) {
    const isAside = asides.includes(operationName)
    const isByItself = isAside || beginnings.includes(operationName)
    const note = (answer?: Answer, failure: unknown = answer?.errors && new CombinedGraphQLErrors(answer)) => {
      if (!isAside) forgetAhead()
      const change = { isAside, record: keyOf(Object.values(answer?.data ?? {})[0] as Part) }
      for (const changes of changesSince) changes.push(change)
      changeEnds.next({ isAside, isByItself, failure })
    }
    // after a failure, too: it may be done, and only its answer lost
    return forward(operation).pipe(
      tap({ next: (answer) => note(answer), error: (failure) => note(undefined, failure) }),
    )
  }
  if (!isQueryOperation(query) || !asksForRecords(query)) return forward(operation)

  const ask = (takeOld: (answer: Answer, changes: Change[]) => Observable<Answer>): Observable<Answer> =>
    defer(() => {
      const changes: Change[] = []
      changesSince.add(changes)
      return forward(operation).pipe(
        mergeMap((answer) => {
          changesSince.delete(changes)
          const isOld = changes.some((change) => !change.isAside || tellsOf(answer, change))
          return isOld ? takeOld(answer, changes) : of(answer)
        }),
        finalize(() => changesSince.delete(changes)),
      )
    })

  const askUntilNewest = (): Observable<Answer> => ask(askUntilNewest)
  const waitForNewest = () => {
    const key = questionKey(operation)
    const forget = finalize<Answer>(() => askedAgain.delete(key))
    const newest = askedAgain.get(key) ?? askUntilNewest().pipe(forget, shareReplay({ bufferSize: 1, refCount: true }))
    askedAgain.set(key, newest)
    return newest
  }
  const context = operation.getContext()
  if (context.isAskedOn) return waitForNewest()
  if (context.isServersWord) return ask(waitForNewest)

  const showKnown = (answer: Answer) => {
    if (answer.errors) return of(answer)
    client
      .query({ query, variables, fetchPolicy: 'network-only', context: { ...context, ...isAskedOn } })
      .catch(() => {}) // what shows stays
    const known = client.readQuery<object>({ query, variables })
    return of(known ? { data: known } : answer)
  }
  return ask((answer, changes) => {
    const tellsNothingOld = !answer.errors && changes.every((change) => change.record && !tellsOf(answer, change))
    return tellsNothingOld && !client.readQuery({ query, variables }) ? showKnown(answer) : ask(showKnown)
  })
})
