import { ErrorLink } from '@apollo/client/link/error'
import { mergeMap, timer } from 'rxjs'
import { isRefusal } from './failurePhrase'

/** The context of a read that a member waits for. Who asks until there is an answer leaves it out. */
export const secondTry = { hasSecondTry: true }

/** In ms. */
const PAUSE = 1000

/** Sends such a read once more, unless the server has refused it. Until then it is loading: only the second failure counts. */
export const secondTryLink = new ErrorLink(({ error, operation, forward }) => {
  if (!operation.getContext().hasSecondTry || isRefusal(error)) return
  return timer(PAUSE).pipe(mergeMap(() => forward(operation)))
})
