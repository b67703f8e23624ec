import { ApolloLink, type Observable } from '@apollo/client'
import { isMutationOperation, isQueryOperation } from '@apollo/client/utilities'
import { isNil } from 'es-toolkit/predicate'
import { defer, finalize, mergeMap, of, tap } from 'rxjs'
import { parseJSON } from '~/graphql/polyfill/parseJSON'
import { forgetAhead } from './askAhead'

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

interface Change {
  isAside: boolean
  /** The record that it was answered with; many are answered without one. */
  record?: string
}

/** What has been changed since each question was asked that waits for its answer. */
const changesSince = new Set<Change[]>()

const keyOf = (part: Part | null | undefined) =>
  part?.__typename && !isNil(part.id) ? `${part.__typename} ${part.id}` : undefined

const holds = (part: unknown, record: string): boolean =>
  !!part &&
  typeof part === 'object' &&
  (keyOf(part as Part) === record || Object.values(part).some((inner) => holds(inner, record)))

/** A question without records has an answer that undoes nothing. Some have a report mailed, which mustn't come twice. */
const holdsRecords = ({ data }: Answer) =>
  Object.values(data ?? {}).some((value) => typeof (parseJSON(value) ?? 0) === 'object')

/** In the context of a question that is asked on while its screen goes on. */
const isFollowUp = { isFollowUp: true, isAhead: false, queryDeduplication: false }

/**
 * Screens read records anew while their member goes on changing them. An answer that was asked for before a change may not
 * know of it, and would take it away from the screen: then the same is asked once more. The screen doesn't wait for that
 * where the answer tells nothing of what was changed, nor where somebody goes on with changes: it shows what the client
 * knows by then, and the newest answer as soon as there is one.
 */
export const freshRecordLink = new ApolloLink((operation, forward) => {
  const { client, query, variables, operationName = '' } = operation // the links below may change its query
  if (isMutationOperation(query))
    return forward(operation).pipe(
      tap(({ data }) => {
        const isAside = asides.includes(operationName)
        if (!isAside) forgetAhead()
        const change = { isAside, record: keyOf(Object.values(data ?? {})[0] as Part) }
        for (const changes of changesSince) changes.push(change)
      }),
    )
  if (!isQueryOperation(query)) return forward(operation)

  const context = operation.getContext()
  const askOn = () =>
    void client
      .query({ query, variables, fetchPolicy: 'network-only', context: { ...context, ...isFollowUp } })
      .catch(() => {}) // what shows stays
  const ask = (isAgain: boolean): Observable<Answer> =>
    defer(() => {
      const changes: Change[] = []
      changesSince.add(changes)
      return forward(operation).pipe(
        mergeMap((answer) => {
          changesSince.delete(changes)
          const isTouched = ({ record }: Change) => !!record && holds(answer.data, record)
          if (!changes.some((change) => !change.isAside || isTouched(change)) || !holdsRecords(answer))
            return of(answer)
          const known = client.readQuery<object>({ query, variables })
          const isPassable = !known && !answer.errors && changes.every((change) => change.record && !isTouched(change))
          if (context.isFollowUp || !(isAgain || isPassable)) return ask(true)
          if (answer.errors) return of(answer)
          askOn()
          return of(known ? { data: known } : answer)
        }),
        finalize(() => changesSince.delete(changes)),
      )
    })
  return ask(false)
})
