import type { ComponentType } from 'react'
import type { KeywordHit } from '~/graphql/gql/src/search/query/getKeywordSearchResults'

export type HitKind = KeywordHit['__typename']

export interface KeywordRowProps<Kind extends HitKind> {
  item: Extract<KeywordHit, { __typename: Kind }>
  /** What was searched for. */
  keyword: string
  /** Stays the same function, so that only changed rows are drawn. */
  onOpen: (path: string) => void
}

/** The row of each kind; others are left out. */
export type KeywordRows = { readonly [Kind in HitKind]?: ComponentType<KeywordRowProps<Kind>> }
