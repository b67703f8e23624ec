import { ApolloLink } from '@apollo/client'
import { from, lastValueFrom, map } from 'rxjs'
import { inTurn } from '~/graphql/polyfill/inTurn'

/**
 * Changes with the same `oneByOne` in their context wait for each other: the last one is to hold, whatever the line does.
 * Each shows at once, and counts as under way while it waits.
 */
export const oneByOneLink = new ApolloLink((operation, forward) => {
  const { oneByOne } = operation.getContext()
  if (!oneByOne) return forward(operation)
  const turn = inTurn(oneByOne, () => lastValueFrom(forward(operation)))
  return from(turn).pipe(map((answer) => answer ?? { data: null }))
})
