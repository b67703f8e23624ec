import { type Cache, InMemoryCache, type OperationVariables } from '@apollo/client'
import { dataIdFromObject, possibleTypes, typePolicies } from './typePolicies'

/**
 * Tells who watches a query of what has changed since then, and of nothing else. By itself the cache would also tell, with
 * the first news of anything, that a list on its way isn't there yet: the client would ask for it once more, and drop the
 * answer that was about to come.
 */
class ChangesOnly extends InMemoryCache {
  override watch<Data, Variables extends OperationVariables>(watch: Cache.WatchOptions<Data, Variables>) {
    if (!watch.immediate) watch.lastDiff ??= this.diff(watch)
    return super.watch(watch)
  }
}

export const createCache = () => new ChangesOnly({ typePolicies, possibleTypes, dataIdFromObject })
