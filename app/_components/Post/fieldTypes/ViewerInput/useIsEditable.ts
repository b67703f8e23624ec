import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { readSaved } from '~/_components/Post/readSaved'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import type { SavedMention } from '../Mention/mentionForm'
import type { ViewerInputOptions } from './ViewerInputOptions'

interface Member {
  id: number
  groupIds?: number[] | null
}

/** By the saved value of the field that names them. */
export const isMentioned = (value: unknown, member?: Member) =>
  !!member &&
  ((readSaved('mention', value) ?? []) as SavedMention[]).some(
    ({ user_id, group_id }) => user_id === member.id || (group_id != null && !!member.groupIds?.includes(group_id)),
  )

/** Whether the member may answer the post around: all may, unless the form leaves it to those whom a field mentions. */
export function useIsEditable({ fieldOptions }: { fieldOptions?: ViewerInputOptions | null }) {
  const field = fieldOptions?.onlyEditable
  const mentions = usePostContextState(({ saved }) => field && saved?.content?.form?.[field]?.value)
  const { data: member } = useUser()
  return { editable: !field || isMentioned(mentions, member) }
}
