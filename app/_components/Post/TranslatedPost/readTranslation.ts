import { mapValues } from 'es-toolkit'
import type { GetPostLanguageTranslationQuery } from '~/graphql/gql/generated'
import type { SavedPost } from '../PostContext/types'
import type { TranslatedPost } from './TranslatedPostContext'

type Answer = NonNullable<GetPostLanguageTranslationQuery['getPostLanguageTranslation']>
type Form = Record<string, { value?: unknown } | undefined>

/** The texts of an answer beside those that the post had when it was asked for. */
export function readTranslation({ post, comments }: Answer, original: SavedPost): Omit<TranslatedPost, 'language'> {
  const translated: Form = post?.content?.form ?? {}
  const { title, form } = original.content ?? {}
  return {
    title: { original: title, text: post?.content?.title ?? title ?? '' },
    fields: mapValues((form ?? {}) as Form, (entry, name) => {
      const text = translated[name]?.value
      return typeof entry?.value === 'string' && typeof text === 'string' ? { original: entry.value, text } : undefined
    }),
    // Some of them come to the screen only later: the time of the last edit tells which version was translated.
    comments: Object.fromEntries(
      (comments ?? []).map(({ id, editedTimestamp, content }) => [
        id,
        typeof content?.body === 'string' ? { original: editedTimestamp, text: content.body } : undefined,
      ]),
    ),
  }
}
