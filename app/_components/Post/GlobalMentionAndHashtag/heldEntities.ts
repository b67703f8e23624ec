import { escapeRegExp, union, uniq, uniqBy } from 'es-toolkit'
import { readEntities, type WrittenEntities, writeEntities } from '~/_components/Post/fieldTypes/writtenEntities'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import type { ChosenEntities, PostContent, SavedPost } from '~/_components/Post/PostContext/types'
import { getSearchHashtagEntity, getSearchUserEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

/** What belongs to the whole post beside its fields. */
export type HeldPart = 'mentions' | 'tags'
type WrittenPart = PostContent[HeldPart]

interface HeldForm extends WrittenEntities {
  /** As the entity stands in a text. */
  inText: (entity: SearchEntity) => string
  fromSaved: (saved: unknown) => SearchEntity[]
  toContent: (written: string) => PostContent
}
interface SavedMention {
  user_id: number
  alias?: string | null
}

/** A typed tag may begin with the sign that tags are shown with. */
const tagIn = (typed: string) => typed.trim().replace(/^#+\s*/, '')

const forms: Record<HeldPart, HeldForm> = {
  mentions: {
    toText: ({ typeSpecificProps }) => String(typeSpecificProps.id),
    fromText: (id) => getSearchUserEntity({ id: Number(id) }),
    inText: ({ typeSpecificProps }) => `@${typeSpecificProps.alias}`,
    fromSaved: (saved) =>
      Array.isArray(saved)
        ? saved.map(({ user_id, alias }: SavedMention) => getSearchUserEntity({ id: user_id, alias }))
        : [],
    toContent: (mentions) => ({ mentions }),
  },
  tags: {
    toText: ({ label }) => tagIn(label ?? ''),
    fromText: (tag) => getSearchHashtagEntity({ tag }),
    inText: ({ label }) => `#${tagIn(label ?? '')}`,
    fromSaved: (saved) => ((saved as string[] | null | undefined) ?? []).map((tag) => getSearchHashtagEntity({ tag })),
    // several may have been typed as one
    toContent: (tags) => ({ tags: uniq(tags.split(',').map(tagIn)).filter(Boolean).join(',') || [] }),
  },
}

export type HoldingPost = Pick<PostContextState, 'state' | 'saved' | 'lastSaved' | 'chosenEntities'>

/** Its name among those of fields. */
const keyOf = (part: HeldPart) => `content.${part}`

/** What `getHeld` needs to know of the post. */
export const readHeld = (part: HeldPart) => (post: HoldingPost) => ({
  written: post.state.content[part],
  saved: post.saved?.content?.[part] as unknown,
  lastSaved: post.lastSaved?.content?.[part] as unknown,
  chosen: post.chosenEntities[keyOf(part)] as ChosenEntities | undefined,
})

/** What the member has chosen or typed, else what is saved. */
export function getHeld(
  { written, saved, lastSaved, chosen = [] }: ReturnType<ReturnType<typeof readHeld>>,
  part: HeldPart,
) {
  const form = forms[part]
  if (written === undefined) return form.fromSaved(saved)
  return readEntities(String(written), [...form.fromSaved(lastSaved), ...chosen], form)
}

/** Nothing new where all are held already. */
export function addEntities(held: SearchEntity[], added: SearchEntity[], part: HeldPart) {
  const { toText } = forms[part]
  const texts = new Set(held.map(toText))
  const fresh = added.filter((entity) => {
    const text = toText(entity)
    return text && !texts.has(text) && texts.add(text)
  })
  return fresh.length ? [...held, ...fresh] : held
}

const writeHeld = (entities: SearchEntity[], part: HeldPart) =>
  forms[part].toContent(writeEntities(entities, forms[part]))

/** Makes the entities the member's own choice. */
export function setHeld({ setChosenEntities, dispatch }: PostContextState, part: HeldPart, entities: SearchEntity[]) {
  setChosenEntities(keyOf(part), entities)
  dispatch({ type: ActionTypes.updateContent, contentUpdates: writeHeld(entities, part) })
}

/** The saved post with the members and tags of the version before it, too: whoever was taken out of a text may come back. */
export function addHeldBefore(saved: SavedPost, before: SavedPost | null): SavedPost {
  const [now, then] = [saved.content, before?.content]
  const mentions = [now?.mentions, then?.mentions].flatMap((each): SavedMention[] => (Array.isArray(each) ? each : []))
  return {
    ...saved,
    content: {
      ...saved.content!,
      mentions: uniqBy(mentions, ({ user_id }) => user_id),
      tags: union(now?.tags ?? [], then?.tags ?? []),
    },
  }
}

/** Stored texts mark neither members nor tags: these are words that are known by their first sign. */
const standsIn = (text: string, name: string) =>
  new RegExp(`(?<![^\\s(])${escapeRegExp(name)}(?=[^\\p{L}\\p{N}_\\s]*(\\s|$))`, 'iu').test(text)

interface Texts {
  text: string
  /** As readers have it, of a post that is out. */
  published?: string
}

/**
 * Those of `written` that stand in a text, as they are sent, and those of earlier versions that are back there. A post that
 * is out also keeps those that it has for another reason, such as a field that was hidden since, or a name that was changed:
 * only who was taken out of its text goes.
 */
export function keepNamed(post: HoldingPost, part: HeldPart, written: WrittenPart, { text, published }: Texts) {
  const { toText, inText, fromSaved } = forms[part]
  const { saved, lastSaved, chosen = [] } = readHeld(part)(post)
  const held = getHeld({ written, saved, lastSaved, chosen }, part)
  const known = published === undefined ? [] : fromSaved(saved).map(toText)
  const isLeft = (entity: SearchEntity) =>
    held.includes(entity) && known.includes(toText(entity)) && !standsIn(published!, inText(entity))
  const all = addEntities(held, [...fromSaved(lastSaved), ...chosen], part)
  return writeHeld(
    all.filter((entity) => standsIn(text, inText(entity)) || isLeft(entity)),
    part,
  )
}
