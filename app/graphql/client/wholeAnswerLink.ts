import { ApolloLink } from '@apollo/client'
import { mapValues } from 'es-toolkit/object'
import { map } from 'rxjs'

/** In ms. It goes on when the page is loaded anew, since the cache may have been kept. */
export const readClock = () => performance.timeOrigin + performance.now()

/**
 * A list without pages is dear as records of the cache: one of 3,000 members holds the page for half a second, each time
 * that it is read. The cache takes an answer as one value where its query names no fields; the query that names them
 * stands in the context as `fullQuery`, and is sent in its place. `askedAt` tells which of two such answers is newer.
 */
export const wholeAnswerLink = new ApolloLink((operation, forward) => {
  const { fullQuery } = operation.getContext()
  if (!fullQuery) return forward(operation)
  operation.query = fullQuery
  const askedAt = readClock()
  return forward(operation).pipe(
    map(({ data, ...answer }) => ({
      ...answer,
      data: data && mapValues(data, (value) => value && { ...value, askedAt }),
    })),
  )
})
