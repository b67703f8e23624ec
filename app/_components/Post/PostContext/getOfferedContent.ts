import { difference, pick } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { canHold } from '~/_components/Post/readSaved'
import { shouldShow } from '~/_components/Post/shouldShow'
import { isForMembers } from './findMissing'
import type { PostContextState } from './PostContextState'
import type { PostContent } from './types'

type Member = Pick<PostContextState, 'saved' | 'mode' | 'isAdmin'>
type Post = Member &
  Pick<PostContextState, 'form' | 'formId' | 'isPrivate'> &
  Partial<Pick<PostContextState, 'removedFields'>>

/** The member gets to fill the field in. */
export const isOffered = ({ saved, mode, isAdmin }: Member, field: FormField) =>
  isForMembers(field) && shouldShow({ saved, mode, isAdmin, ...field })

/**
 * The part of a content that the member sees in this post, and that readers may get. The rest was entered before the post
 * became private or got another form.
 */
export function getOfferedContent(post: Post, content: PostContent): PostContent {
  const form = post.form?.id === post.formId ? post.form : undefined
  const { mentions, tags, ...rest } = content
  const isFor = ({ name, type }: FormField) => canHold(type, ownValue(content.form, name)?.value)
  const offered = form?.fields?.filter((field) => isOffered(post, field) && isFor(field)).map(({ name }) => name ?? '')
  const names = offered && difference(offered, post.removedFields ?? [])
  const { disableMentions, disableHashtags } = form?.options ?? {}
  return {
    ...rest,
    ...(mentions !== undefined && !post.isPrivate && !disableMentions && { mentions }),
    ...(tags !== undefined && !post.isPrivate && !disableHashtags && { tags }),
    ...(content.form && names && { form: pick(content.form, names) }),
  }
}
