/*
 * Draws chosen items as tags that can be put in another order. The order is kept in local state
 * that starts from `shown`, so a drop is visible at once, while `onStateChange` hands the new
 * order to the owner. A new `value` from the owner sets the local order back to `shown`.
 */
import { DragDropProvider } from '@dnd-kit/react'
import { useSortable } from '@dnd-kit/react/sortable'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useState } from 'react'
import { orderAfterDrop } from '~/_components/Sorting/orderAfterDrop'
import { useSpokenSorting } from '~/_components/Sorting/useSpokenSorting'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { AutoCompleteOption } from './AutoCompleteOption'
import type { TagsProps } from './AutoCompleteTags'
import { TagItem, type TagItemProps } from './TagItem'

function SortableTag({ option, index, ...tag }: TagItemProps & { option: SearchEntity; index: number }) {
  const { ref, handleRef } = useSortable({
    id: option.id,
    index,
    data: { name: option.label },
    transition: { duration: 200 },
  })
  return (
    <TagItem {...tag} sortable ref={ref} handleRef={handleRef}>
      <AutoCompleteOption option={option} />
    </TagItem>
  )
}

/** Tags that are put in order by dragging, or with the space bar and the arrows. */
export default function SortableTags({
  value,
  shown,
  onStateChange,
  getTagProps,
  limitSelectOption,
  hideSelected,
}: TagsProps & { shown: SearchEntity[] }) {
  // a dropped tag stays in its place until the owner answers
  const [order, setOrder] = useState(shown)
  useOnChange(value, () => setOrder(shown))
  const plugins = useSpokenSorting('default')
  return (
    <DragDropProvider
      plugins={plugins}
      onDragEnd={(event) => {
        const next = orderAfterDrop(order, event)
        // The same array back means that nothing has moved, so the owner isn't called.
        if (next === order) return
        setOrder(next)
        // `shown` may be only the start of `value`. With five chosen and three shown,
        // `value.slice(3)` puts the other two behind the reordered three; without it a drop would
        // lose them.
        onStateChange([...next, ...value.slice(next.length)])
      }}
    >
      {order.map((option, index) => {
        // The index is looked up in `value`, since `order` differs from it between a drop and the
        // owner's answer. `indexOf` compares objects, so both lists have to hold the same ones.
        const { key, ...tag } = getTagProps({ index: value.indexOf(option) })
        return (
          <SortableTag
            key={option.id}
            {...tag}
            option={option}
            index={index}
            limitSelectOption={limitSelectOption}
            hideSelected={hideSelected}
          />
        )
      })}
    </DragDropProvider>
  )
}
