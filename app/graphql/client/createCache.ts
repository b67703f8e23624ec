import { type Cache, InMemoryCache, type OperationVariables, Scalar } from '@apollo/client'
import { parseChoices, parseJSON } from '~/graphql/polyfill/parseJSON'
import { dataIdFromObject, jsonKindOf, possibleTypes, typePolicies } from './typePolicies'

const serialize = (value: unknown) => value
const scalars = {
  /** A text within the text stays as it came: it may be written to the cache later, which decodes once itself. */
  JSON: new Scalar<unknown, unknown>({
    parse(value) {
      const decoded = parseJSON(value)
      return typeof decoded === 'string' ? value : decoded
    },
    serialize,
  }),
  /** Decoded once more, they stay the same. */
  Choices: new Scalar<unknown, unknown>({ parse: parseChoices, serialize }),
}

/** The client decodes by it what doesn't pass the cache, such as answers that are read with `no-cache`. */
class DecodingCache extends InMemoryCache {
  override configuresScalars() {
    return true
  }
  override getScalarTypeForField(type: string, field: string) {
    return jsonKindOf(type, field) as undefined // the library knows of no scalars by their names
  }
  override getScalar(kind: keyof typeof scalars) {
    return scalars[kind] as never
  }
}

/**
 * Tells who watches a query of what has changed since then, and of nothing else. By itself the cache would also tell, with
 * the first news of anything, that a list on its way isn't there yet: the client would ask for it once more, and drop the
 * answer that was about to come.
 */
class ChangesOnly extends DecodingCache {
  override watch<Data, Variables extends OperationVariables>(watch: Cache.WatchOptions<Data, Variables>) {
    if (!watch.immediate) watch.lastDiff ??= this.diff(watch)
    return super.watch(watch)
  }
}

export const createCache = () => new ChangesOnly({ typePolicies, possibleTypes, dataIdFromObject })
