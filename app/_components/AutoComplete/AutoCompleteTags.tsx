/*
 * Shows the chosen items as tags, sortable or plain, and counts those that a limit leaves out. The
 * kit's tag properties are fetched by index, so the order of the value must be kept.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { T6 } from 'kits/settings-theme/themeIndex'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { AutoCompleteOption } from './AutoCompleteOption'
import { TagItem, type TagItemProps } from './TagItem'

export interface TagsProps extends Pick<TagItemProps, 'limitSelectOption' | 'hideSelected'> {
  value: SearchEntity[]
  onStateChange: (value: SearchEntity[]) => void
  /** The UI kit's properties of the tag at an index. */
  getTagProps: (at: { index: number }) => TagItemProps & { key: number }
  /** None and -1 show all. */
  limitTags?: number
}

const SortableTags = lazyPart(() => import('./SortableTags'))

/** The chosen items in the field. */
export function AutoCompleteTags({ sortable, ...props }: TagsProps & { sortable?: boolean }) {
  const { value, getTagProps, limitTags = -1, limitSelectOption, hideSelected } = props
  // With five items and a limit of 3, three tags are shown and "+ 2 more" follows. A limit of 0
  // shows no tag, just the count.
  const shown = limitTags === -1 ? value : value.slice(0, limitTags)
  const hidden = value.length - shown.length
  return (
    <>
      {sortable ? (
        <SortableTags {...props} shown={shown} />
      ) : (
        shown.map((option, index) => {
          // The index fits the whole value because the shown tags are its beginning. The kit's key
          // is taken out in favour of the item's id, so a tag stays the same element when one
          // before it is removed.
          const { key, ...tag } = getTagProps({ index })
          return (
            <TagItem key={option.id} {...tag} limitSelectOption={limitSelectOption} hideSelected={hideSelected}>
              <AutoCompleteOption option={option} />
            </TagItem>
          )
        })
      )}
      {hidden > 0 && !hideSelected && <T6>+ {hidden} more</T6>}
    </>
  )
}
