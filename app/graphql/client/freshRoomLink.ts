import { ApolloLink, type Observable } from '@apollo/client'
import { isMutationOperation } from '@apollo/client/utilities'
import { mergeMap, of, tap } from 'rxjs'

const isAboutRoom = ({ data }: ApolloLink.Result) =>
  Object.values(data ?? {}).some((record) => ['Room', 'Folder'].includes(record?.__typename))

let changes = 0

/**
 * Screens read a room anew while its member already changes it. An answer that was asked for before the change doesn't
 * know of it, and would take it away from the screen: then the room is asked for once more.
 */
export const freshRoomLink = new ApolloLink((operation, forward) => {
  const ask = (): Observable<ApolloLink.Result> => {
    const known = changes
    return forward(operation).pipe(mergeMap((answer) => (known === changes ? of(answer) : ask())))
  }
  if (operation.operationName === 'GetRoom') return ask()
  if (!isMutationOperation(operation.query)) return forward(operation)
  return forward(operation).pipe(
    tap((answer) => {
      if (isAboutRoom(answer)) changes++
    }),
  )
})
