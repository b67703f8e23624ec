import {
  type ApolloClient,
  ApolloLink,
  type Observable,
  type OperationVariables,
  type TypedDocumentNode,
} from '@apollo/client'
import { getSessionKey } from 'kits/session-native/keyStore'
import { finalize, ReplaySubject, share } from 'rxjs'

/** How long an answer waits for its taker, in ms: then it is no news any more. */
export const MAX_WAIT = 3000

const answers = new Map<string, Observable<ApolloLink.Result>>()
/** Tells questions apart. All who ask the same as the same member get the same key. */
export const questionKey = ({ operationName, variables }: ApolloLink.Operation) =>
  JSON.stringify([getSessionKey(), operationName, variables])

/** After a change, be it of others, these answers may be old. */
export const forgetAhead = () => answers.clear()

/** Gives the answer to a request that was sent ahead to the first who asks the same, unless they need one of this moment. */
export const aheadLink = new ApolloLink((operation, forward) => {
  const { isAhead, isTriedAgain, isServersWord } = operation.getContext()
  if (!isAhead && (isServersWord || !answers.size)) return forward(operation)
  const key = questionKey(operation)
  if (!isAhead) {
    const answer = answers.get(key) ?? forward(operation)
    answers.delete(key)
    return answer
  }
  const known = answers.get(key)
  if (known) return known
  const forget = () => answers.get(key) === answer && answers.delete(key)
  const answer = forward(operation).pipe(
    finalize(() => setTimeout(forget, MAX_WAIT)),
    share({
      connector: () => new ReplaySubject(1),
      resetOnError: !isTriedAgain, // asks once more for who comes after a failure
      resetOnComplete: false,
      resetOnRefCountZero: false,
    }),
  )
  answers.set(key, answer)
  return answer
})

interface AheadOptions {
  /** With `network-only`, others find the answer in the cache meanwhile. */
  fetchPolicy?: 'no-cache' | 'network-only'
  /** Its taker tries again by itself (`secondTry`), and gets a failure, too. */
  isTriedAgain?: boolean
}

/** Sends a query before the part is drawn that will ask it of the server, with the same variables. */
export function askAhead<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  { fetchPolicy = 'no-cache', isTriedAgain }: AheadOptions = {},
) {
  // Who joined it while it is under way would leave its answer to the next one, who wants news.
  const context = { isAhead: true, queryDeduplication: false, isTriedAgain }
  const request = { query, variables, fetchPolicy, context }
  client.query(request as ApolloClient.QueryOptions).catch(() => {}) // told to who takes the answer
}
