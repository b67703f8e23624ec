import { isRefusal } from '~/graphql/client/failurePhrase'
import { untilAnswered } from './untilAnswered'

/**
 * After a failure of a change: the changed record, if it has arrived and only the answer got lost. The server is asked as soon
 * as it can be.
 */
export async function findArrived<Found>(
  failure: unknown,
  read: () => Promise<Found | null | undefined>,
  hasArrived: (found: Found) => boolean,
): Promise<Found | undefined> {
  if (isRefusal(failure)) return undefined
  const found = await untilAnswered(read).catch(() => undefined)
  return found && hasArrived(found) ? found : undefined
}
