import { ApolloLink } from '@apollo/client'
import { concat, defer, EMPTY, finalize, Subject } from 'rxjs'

/** Completes when the latest change of each kind has been answered. */
const latest = new Map<string, Subject<never>>()

/** Changes with the same `oneByOne` in their context wait for each other: the last one is to hold, whatever the line does. */
export const oneByOneLink = new ApolloLink((operation, forward) => {
  const { oneByOne } = operation.getContext()
  if (!oneByOne) return forward(operation)
  const before = latest.get(oneByOne) ?? EMPTY
  const answered = new Subject<never>()
  latest.set(oneByOne, answered)
  return concat(
    before,
    defer(() => forward(operation)),
  ).pipe(finalize(() => answered.complete()))
})
