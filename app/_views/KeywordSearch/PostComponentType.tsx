import { type ComponentType, memo } from 'react'
import type {
  HitKind,
  KeywordRowProps,
  KeywordRows,
} from '~/_components/ListItems/KeywordSearch/keywordSearchItemsIndex'

interface PostComponentTypeProps extends KeywordRowProps<HitKind> {
  typeMap: KeywordRows
}

/** The row that a look has for the kind of a hit. */
export const PostComponentType = memo(function PostComponentType({ typeMap, ...row }: PostComponentTypeProps) {
  const Row = typeMap[row.item.__typename] as ComponentType<KeywordRowProps<HitKind>> | undefined
  return Row && <Row {...row} />
})
