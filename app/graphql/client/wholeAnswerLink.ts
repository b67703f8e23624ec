import { ApolloLink, type OperationVariables, type TypedDocumentNode } from '@apollo/client'
import { mapValues } from 'es-toolkit/object'
import { Kind, type OperationDefinitionNode } from 'graphql'
import { map } from 'rxjs'

/** In ms. It goes on when the page is loaded anew, since the cache may have been kept. */
export const readClock = () => performance.timeOrigin + performance.now()

/**
 * A list without pages is dear as records of the cache: one of 3,000 members holds the page for half a second, each time
 * that it is read. The cache takes an answer as one value where its query names no fields, as those of `asWhole`; the query
 * that names them stands in the context as `fullQuery`, and is sent in its place. `askedAt` tells which of two such answers
 * is newer.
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

/** The question of `fullQuery`, whose answer the cache takes as one value; `context` goes with it. */
export function asWhole<Data, Variables extends OperationVariables>(fullQuery: TypedDocumentNode<Data, Variables>) {
  const operation = fullQuery.definitions[0] as OperationDefinitionNode
  const selections = operation.selectionSet.selections.map((field) => ({ ...field, selectionSet: undefined }))
  const definitions = [{ ...operation, selectionSet: { ...operation.selectionSet, selections } }]
  return {
    query: { kind: Kind.DOCUMENT, definitions } as TypedDocumentNode<
      { [Field in keyof Data]: Data[Field] & ({ askedAt: number } | null) },
      Variables
    >,
    context: { fullQuery },
  }
}
