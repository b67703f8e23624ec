import { decodeReferences } from 'kits/content/decodeReferences'
import { splitByKeyword } from '~/_views/ListViews/ListItems/KeywordSearch/keywordSearchItemsIndex'
import type { KeywordHit } from '~/graphql/gql/src/search/query/getKeywordSearchResults'

function titleOf(hit: KeywordHit) {
  if (hit.__typename === 'User') return hit.displayName
  if (hit.__typename === 'Room') return hit.name
  if (hit.__typename === 'Post') return hit.content?.title
  return hit.__typename === 'Plugin' ? hit.label : hit.value
}

/** Those of the hits whose title shows that a longer keyword finds them, too. */
export const narrowHits = (hits: readonly KeywordHit[], keyword: string) =>
  hits.filter((hit) => splitByKeyword(decodeReferences(titleOf(hit) ?? ''), keyword).length > 1)
