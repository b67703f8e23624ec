import { isEqual, omit, pick } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'
import { hasRoomOrFolderChanged } from './checkIfPostIsEdited'
import type { PostChanges } from './createDelivery'
import { followPlace } from './followPlace'
import { getOfferedContent } from './getOfferedContent'
import type { PostContextState } from './PostContextState'
import { joinLists } from './partLists'
import { fieldOfPart, findChanges, omitTidied, type Parts, toContent, toParts } from './postParts'
import { toWrittenContent } from './toWritten'
import type { PostContent, PostState, SavedPost } from './types'

/** Beside the parts of the content: the room and the folder. */
export const PLACE = 'place'

/** For a post that others may edit at the same time, or its author elsewhere: knows what the changes here started from. */
export function createSharedEdit(getRights: () => { isSuperAdmin: boolean }) {
  /** As the server has it, but for what was changed here: that is as it was then. */
  let start: SavedPost
  /** What was sent last of each part. What the server has of it is nobody else's. */
  let sent: Parts = {}
  /** `start` as it was before the last save of a draft. */
  let beforeSave: SavedPost

  const changesOf = (content: PostContent, from: SavedPost, { form }: PostContextState) => {
    const changes = findChanges(content, from, { form, ...getRights() })
    const isSameCover = content.coverAttachmentId === toWrittenContent(from, form).coverAttachmentId
    return isSameCover ? omit(changes, ['coverAttachmentId']) : changes
  }

  function keepStart(now: SavedPost, parts: string[], isMoved: boolean, from = start): SavedPost {
    const { content } = from
    const fields = parts.flatMap((part) => fieldOfPart(part) ?? [])
    const before = Object.fromEntries(fields.map((name) => [name, ownValue(content?.form, name) ?? { value: null }]))
    const others = parts.map((part) => (part === 'coverAttachmentId' ? 'coverUrl' : part))
    return {
      ...now,
      ...(isMoved && pick(from, ['room', 'folder'])),
      content: { ...now.content!, ...pick(Object(content), others), form: { ...now.content?.form, ...before } },
    }
  }

  /** There is a newer version; `parts` are those that were changed here. */
  function keepParts(parts: string[], now: SavedPost, { state }: PostContextState) {
    start = keepStart(now, parts, hasRoomOrFolderChanged({ state, saved: start }))
  }
  function noteNewer(now: SavedPost, own: string[], post: PostContextState) {
    const missing = changesOf(omitTidied(toContent(sent), now, post.form), now, post)
    const kept = own.filter((part) => !(part in sent) || part in missing)
    keepParts(kept, now, post)
  }

  return {
    begin(saved: SavedPost) {
      start = saved
      sent = {}
    },
    /** For an edit that goes on in another page. */
    getStart: () => start,
    getSent: () => toContent(sent),
    startFrom(version: SavedPost) {
      start = version
    },
    noteSent({ content }: PostChanges) {
      sent = { ...sent, ...toParts({ content }) }
    },
    /** For a draft, whose entries stay when a newer version comes; `own` are those that others may not replace unasked. */
    noteNewer,
    /** The same where the newer version is the answer to a save. */
    noteAnswer(now: SavedPost, own: string[], post: PostContextState) {
      beforeSave = start
      keepParts(own, now, post)
    },
    /** What was saved of these parts has been replaced unseen: it counts as a change again. */
    takeBack(parts: string[]) {
      if (parts.length) start = keepStart(start, parts, false, beforeSave)
    },
    /** The state beside a newer version. What was entered and taken back undoes nothing that others have written. */
    follow(now: SavedPost, post: PostContextState): PostState {
      const { state } = post
      const saved = post.saved!
      const entered = toParts({ content: state.content })
      const changed = { ...changesOf(state.content, saved, post), ...pick(entered, Object.keys(sent)) }
      // a text that waits for its pictures looks as if nothing had been changed
      const kept = post.hasPendingUploads || isEqual(now.content, saved.content) ? entered : changed
      noteNewer(now, Object.keys(kept), post)
      return { ...followPlace(state, saved, now), content: toContent(kept) }
    },
    /**
     * The content with the changes of both sides, by a version that others may have written. `clashes` are the parts in
     * which both have changed the same; `hasNews`: a list has got something of theirs.
     */
    join(theirs: SavedPost, post: PostContextState) {
      const { state, form } = post
      const changed = changesOf(toWrittenContent(theirs, form), start, post)
      if (theirs.content?.coverUrl === start.content?.coverUrl) delete changed.coverAttachmentId
      const offered = toParts({ content: getOfferedContent(post, state.content) })
      const common = Object.keys(changed).filter((part) => part in offered)

      const own = changesOf(state.content, start, post)
      const different = changesOf(state.content, theirs, post)
      // the first pictures of both sides have become the cover by themselves
      const isChosen = (part: string) => part !== 'coverAttachmentId' || !!start.content?.coverUrl
      const before = toParts({ content: toWrittenContent(start, form) })
      const joined: Parts = {}
      const clashes: string[] = []
      let hasNews = false
      for (const part of common) {
        if (!(part in own && part in different && isChosen(part))) continue // it follows theirs
        const list = joinLists(part, form, [own[part], before[part], changed[part]])
        joined[part] = list ? list.value : own[part]
        hasNews ||= !!list?.hasNews
        if (!list || list.isTorn) clashes.push(part)
      }
      const areBothMoved =
        hasRoomOrFolderChanged({ state, saved: start }) &&
        hasRoomOrFolderChanged({ state, saved: theirs }) &&
        (theirs.room?.id !== start.room?.id || theirs.folder?.id !== start.folder?.id)
      return {
        content: toContent({ ...omit(toParts({ content: state.content }), common), ...joined }),
        clashes: areBothMoved ? [...clashes, PLACE] : clashes,
        hasNews,
      }
    },
  }
}
