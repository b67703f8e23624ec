/*
 * Turns what was typed behind a trigger into rows for the menu, each with the HTML that a choice
 * inserts. One function per trigger name takes the typed text and the sources: members and tags
 * come from the search services, emojis from the emoji finders, and code is its own single entry.
 * A failed search is not caught here but rejects the promise.
 */
import { UserAvatar } from 'kits/content/UserAvatar'
import { T6, T7 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import type { EditorEntity, EditorServices } from '../EditorServices'
import { type Emoji, emojiOfSmiley, findEmojis } from '../emoji/findEmojis'
import { codeHTML, emojiHTML, hashtagHTML, mentionHTML } from './insertedHTML'
import type { TriggerName } from './triggers'

export interface MenuEntry {
  /**
   * Has to be unique in its list: the pointed row is remembered by it, and the first entry with
   * that key becomes the active one.
   */
  key: string
  /** What members and tags are found by. */
  words?: string
  row: ReactNode
  /** What a choice puts into the text. */
  html: string
  /**
   * Runs before the HTML is inserted.
   */
  onChoose?: () => void
}

export interface MenuSources extends Required<Pick<EditorServices, 'searchUser' | 'searchHashtag'>> {
  /** Host of the tenant's pictures. */
  cdnUrl: string
  onMentionSelect?: (member: EditorEntity) => void
  onHashtagSelect?: (tag: EditorEntity) => void
}

const emojiEntry = ({ emoji, name }: Emoji): MenuEntry => ({
  key: emoji,
  row: (
    <>
      <span className="picture">{emoji}</span>
      <T6>{name}</T6>
    </>
  ),
  html: emojiHTML(emoji),
})

/** What the menu of each trigger offers for a typed text; nothing where it stays as it was. */
export const menuEntries: Record<
  TriggerName,
  (typed: string, sources: MenuSources) => Promise<MenuEntry[] | undefined>
> = {
  async code(typed) {
    const code = typed.replaceAll('\u00A0', ' ') // how browsers write a typed blank
    // There is an entry even for empty code, so the third backtick already opens the menu. The row
    // then shows "{ }", but a choice inserts a single blank.
    return [{ key: code, row: <code>{code || '{ }'}</code>, html: codeHTML(code) }]
  },

  async emoji(typed) {
    // The pattern has cut off the colon, so it is put back: ")" is looked up as ":)".
    const smiley = emojiOfSmiley(`:${typed}`)
    // A smiley goes before the search by name, and saves it.
    const found = smiley.length ? smiley : await findEmojis(typed)
    return found.length ? found.map(emojiEntry) : undefined
  },

  // Here the typed text is the whole smiley, such as "<3", so nothing is put in front.
  smiley: async (typed) => emojiOfSmiley(typed).map(emojiEntry),

  async hashtag(typed, { searchHashtag, onHashtagSelect }) {
    const tags = await searchHashtag(typed)
    return tags.map((tag) => ({
      key: tag.id,
      words: tag.label ?? '',
      row: <T6>#{tag.label}</T6>,
      html: hashtagHTML(tag.label ?? ''),
      onChoose: () => onHashtagSelect?.(tag),
    }))
  },

  async member(typed, { searchUser, cdnUrl, onMentionSelect }) {
    const members = await searchUser(typed)
    // A mention is written with the alias, so members without one can't be offered.
    return members
      .filter(({ typeSpecificProps }) => typeSpecificProps?.alias)
      .map((member) => ({
        key: member.id,
        words: `${member.label} ${member.typeSpecificProps.alias}`,
        row: (
          <>
            <UserAvatar user={member.typeSpecificProps} size={28} cdnUrl={cdnUrl} badgesSettings={{ enabled: false }} />
            <span>
              <T6>{member.label}</T6>
              <T7>@{member.typeSpecificProps.alias}</T7>
            </span>
          </>
        ),
        html: mentionHTML(member.typeSpecificProps.alias),
        onChoose: () => onMentionSelect?.(member),
      }))
  },
}
