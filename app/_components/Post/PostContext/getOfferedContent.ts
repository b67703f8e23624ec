import { pick } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'
import { ownValue } from 'kits/react-tools/ownValue'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { definitionOf } from '~/_components/Post/fieldTypes/fieldDefinitions'
import { type HeldPart, type HoldingPost, keepNamed } from '~/_components/Post/GlobalMentionAndHashtag/heldEntities'
import { canHold } from '~/_components/Post/readSaved'
import { shouldShow } from '~/_components/Post/shouldShow'
import { isForMembers } from './findMissing'
import type { PostContextState } from './PostContextState'
import { ModeTypes, type PostContent } from './types'

type Member = Pick<PostContextState, 'saved' | 'mode' | 'isAdmin'>
type Post = Member &
  HoldingPost &
  Pick<PostContextState, 'form' | 'formId' | 'isPrivate'> &
  Partial<Pick<PostContextState, 'removedFields'>>

/** The member gets to fill the field in. */
export const isOffered = ({ saved, mode, isAdmin }: Member, field: FormField) =>
  isForMembers(field) && shouldShow({ saved, mode, isAdmin, ...field })

/** What stands in the texts among these fields: now, and in the post that is edited. */
function readTexts({ state, saved, mode }: Post, { form }: PostContent, fields: FormField[]) {
  const texts = fields.filter(({ type }) => definitionOf(type)?.holds === 'richText')
  const read = (forms: PostContent['form'][]) =>
    texts
      .map(({ name }) => forms.map((entries) => ownValue(entries, name)).find(Boolean)?.value ?? '')
      .map((text) => decodeReferences(String(text).replace(/<[^>]*>/g, ' ')))
      .join(' ')
  return {
    isChanged: texts.some(({ name }) => ownValue(form, name)),
    text: read([form, state.content.form, saved?.content?.form]),
    published: mode === ModeTypes.edit ? read([saved?.content?.form]) : undefined,
  }
}

/**
 * The part of a content that the member sees in this post, and that readers may get. The rest was entered before the post
 * became private or got another form. Where nobody can choose the members and tags of the post, those in its texts are left.
 */
export function getOfferedContent(post: Post, content: PostContent): PostContent {
  const form = post.form?.id === post.formId ? post.form : undefined
  const { mentions, tags, ...rest } = content
  const isFor = ({ name, type }: FormField) =>
    !post.removedFields?.includes(name ?? '') && canHold(type, ownValue(content.form, name)?.value)
  const offered = form?.fields?.filter((field) => isOffered(post, field) && isFor(field))

  const { disableMentions, disableHashtags } = form?.options ?? {}
  const hidden = { mentions: post.isPrivate || disableMentions, tags: post.isPrivate || disableHashtags }
  // which fields are texts turns out with the form
  const texts = form && (hidden.mentions || hidden.tags) ? readTexts(post, content, offered ?? []) : undefined

  function getHeldPart(part: HeldPart) {
    const written = content[part]
    if (!hidden[part]) return written !== undefined && { [part]: written }
    return texts && (written !== undefined || texts.isChanged) && keepNamed(post, part, written, texts)
  }
  return {
    ...rest,
    ...getHeldPart('mentions'),
    ...getHeldPart('tags'),
    ...(content.form &&
      offered && {
        form: pick(
          content.form,
          offered.map(({ name }) => name ?? ''),
        ),
      }),
  }
}
