/*
 * Edits a rule about one attended event. The rule holds the post's id as text; it is parsed to
 * read the post, whose title then names the choice.
 */
import { useMemo } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { getSearchPostEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { type RuleEditorProps, useChangeRule } from './useChangeRule'

/**
 * Kept outside the component so that it is the same object in each render.
 */
const filters = { formType: 'event' }

/** Members who were at an event. */
export function EventUserAttribute({ userAttribute }: RuleEditorProps) {
  // NaN for a rule without an event yet, which leaves `chosen` undefined below.
  const postId = Number.parseInt(userAttribute.value, 10)
  const { data: post, loading } = usePost({ postId })
  const change = useChangeRule(userAttribute)
  const title = post?.content?.title
  // Waits for the post so that the id doesn't show up before the title. A post without a title
  // goes by its id: 12 is shown as `12`.
  const chosen = useMemo(() => {
    if (!postId || loading) return undefined
    return [getSearchPostEntity({ id: postId, name: title ?? `${postId}` })]
  }, [postId, title, loading])
  return (
    <AsyncSearchAutoComplete
      label="Attended Event"
      type={SearchEntityType.post}
      typeSpecificFilters={filters}
      value={chosen}
      onStateChange={([event]) => change({ name: 'event', value: `${event?.typeSpecificProps.id ?? ''}` })}
    />
  )
}
