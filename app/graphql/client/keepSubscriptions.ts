import { ApolloLink, CombinedGraphQLErrors, Observable } from '@apollo/client'
import { isSubscriptionOperation } from '@apollo/client/utilities'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { BehaviorSubject } from 'rxjs'
import { isDeadSession } from './errorLink'
import { growingPauses } from './growingPauses'
import { announceNextConnection, announceReturn } from './websocket/transports'

/** Nothing tells that the server has taken a subscription, only that it has not. */
const TAKEN_AFTER = 1000
/** Some refuse a subscription for good, since they don't know it or have too many. */
const LONGEST_PAUSE = 300_000

const sessionKey = () => getSessionHeaders()['x-vexlo-session-key']

/**
 * Asks again after each refusal, and at once on each new way to the server, until the reader leaves, the session ends or
 * the server has nothing more to tell. The reader hears of refusals as of events that failed.
 */
const keep = (operation: ApolloLink.Operation, ways: Observable<ApolloLink>) =>
  new Observable<ApolloLink.Result>((reader) => {
    const { query, variables, client } = operation
    const session = sessionKey()
    const nextPause = growingPauses(LONGEST_PAUSE)
    let asked: { unsubscribe: () => void } | undefined
    let timer: ReturnType<typeof setTimeout> | undefined
    const leave = () => {
      clearTimeout(timer)
      asked?.unsubscribe()
    }

    const ask = (way: ApolloLink, wasRefused = false) => {
      leave()
      if (sessionKey() !== session) return reader.complete()
      if (wasRefused) timer = setTimeout(announceReturn, TAKEN_AFTER)
      const askLater = () => {
        clearTimeout(timer)
        timer = setTimeout(ask, nextPause(), way, true)
      }
      let errors: ApolloLink.Result['errors']
      // Each way adds its own to the request.
      const request = { query, variables, extensions: { ...operation.extensions }, context: operation.getContext() }
      asked = ApolloLink.execute(way, request, { client }).subscribe({
        next(result) {
          errors = result.data ? undefined : result.errors
          reader.next(result)
        },
        error(error) {
          errors = CombinedGraphQLErrors.is(error) ? error.errors : [{ message: error.message }]
          if (isDeadSession(errors)) return reader.error(error)
          askLater()
          reader.next({ errors })
        },
        complete() {
          // Some servers refuse by a last result.
          if (errors && !isDeadSession(errors)) askLater()
          else reader.complete()
        },
      })
    }

    const following = ways.subscribe({ next: (way) => ask(way), complete: () => reader.complete() })
    return () => {
      following.unsubscribe()
      leave()
    }
  })

let ways: BehaviorSubject<ApolloLink> | undefined

/** Leads operations the given way. Where it replaces another under a running client, subscriptions move over to it. */
export function keepSubscriptions(way: ApolloLink, updateLinksOnly?: boolean): ApolloLink {
  if (ways?.observed) announceNextConnection()
  if (ways && updateLinksOnly) ways.next(way)
  else {
    ways?.complete()
    ways = new BehaviorSubject(way)
  }
  const current = ways
  return ApolloLink.split(
    ({ query }) => isSubscriptionOperation(query),
    new ApolloLink((operation) => keep(operation, current)),
    way,
  )
}
