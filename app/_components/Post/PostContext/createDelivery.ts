import { isEqual, mapValues, omit, pickBy } from 'es-toolkit'
import { checkIfPostIsEdited, hasRoomOrFolderChanged, havePrivatePostRecipientsChanged } from './checkIfPostIsEdited'
import { followPlace } from './followPlace'
import { getOfferedContent } from './getOfferedContent'
import { recipientsOf } from './getStart'
import type { PostContextState } from './PostContextState'
import { findChanges, type Parts, toContent, toParts } from './postParts'
import { getInitialState } from './reducer'
import { toWrittenContent } from './toWritten'
import type { PostContent, PostState, SavedPost } from './types'

/** What is sent of a post. Whatever is missing stays as it is on the server. */
export interface PostChanges extends Partial<Pick<PostState, 'recipientUserIds' | 'recipientEmails' | 'eventPostId'>> {
  folderId?: number
  roomId?: number | null
  content: PostContent
}
type Post = Pick<
  PostContextState,
  'state' | 'saved' | 'form' | 'formId' | 'removedFields' | 'isPrivate' | 'isAdmin' | 'mode'
>

const filterContent = (content: PostContent, isMeant: (part: string, value: unknown) => boolean) =>
  toContent(pickBy(toParts({ content }), (value, part) => isMeant(part as string, value)))

const IN_DOUBT = Symbol('in doubt')

/** Knows which of the entries of a post have reached the server. */
export function createDelivery(getRights: () => { isSuperAdmin: boolean }) {
  /** What the server has got last of each part, or that this isn't known. */
  let arrived: Parts = {}

  /** Of what was never sent, the saved post tells whether it is a change. */
  const isUnsent = (part: string, value: unknown, differsFromSaved: boolean) =>
    value !== undefined && (part in arrived ? !isEqual(arrived[part], value) : differsFromSaved)

  const changesOf = (content: PostContent, saved: SavedPost, { form }: Post) =>
    findChanges(content, saved, { form, ...getRights() })

  /** What the server doesn't have of the post, as far as it is known; `entered` is its content. */
  function findUnsent(post: Post, entered: PostContent): PostChanges {
    const { state, saved } = post
    const { folderId, roomId, recipientUserIds, recipientEmails, eventPostId } = state
    const content = getOfferedContent(post, entered)
    if (saved?.isPrivate ?? post.isPrivate) {
      const areOthers = !saved || havePrivatePostRecipientsChanged({ state, saved })
      const isForOthers =
        isUnsent('recipientUserIds', recipientUserIds, areOthers) ||
        isUnsent('recipientEmails', recipientEmails, areOthers)
      return {
        ...(isForOthers && { recipientUserIds, recipientEmails }),
        ...(isUnsent('eventPostId', eventPostId, true) && { eventPostId }),
        content: saved ? filterUnsent(content, saved) : content,
      }
    }
    // a room without a folder is a choice that isn't made yet
    if (folderId && isUnsent('folderId', folderId, !saved || hasRoomOrFolderChanged({ state, saved })))
      return { folderId, roomId, content } // all of it: another form asks for what the one before has left out
    return { content: saved ? filterUnsent(content, saved) : content }

    function filterUnsent(content: PostContent, saved: SavedPost) {
      const changes = changesOf(content, saved, post)
      return filterContent(content, (part, value) => isUnsent(part, value, part in changes))
    }
  }

  return {
    findUnsent,
    /** Whether a post that was read after a lost answer has all that was sent. */
    hasArrived: ({ content, ...others }: PostChanges, now: SavedPost, { form }: Post) =>
      !checkIfPostIsEdited({
        state: { ...getInitialState(now), ...others, content },
        saved: now,
        form,
        ...getRights(),
      }),
    /** What fields start with by themselves doesn't count. */
    hasUnsent: (post: Post) => Object.keys(toParts(findUnsent(post, post.state.content))).length > 0,
    /** Whether the server takes it turns out later, or never: until then nobody knows what it has. */
    begin(changes: PostChanges) {
      arrived = { ...arrived, ...mapValues(toParts(changes), () => IN_DOUBT) }
    },
    confirm(changes: PostChanges) {
      arrived = { ...arrived, ...toParts(changes) }
    },
    forget() {
      arrived = {}
    },
    /**
     * The state beside a newer version of the post. What has changed there since takes the place of entries that have
     * arrived; `sent` is what this version has from here.
     */
    mergeInto(now: SavedPost, post: Post, sent?: PostChanges): PostState {
      const { state, form } = post
      const saved = post.saved!
      const ours = { ...toParts(findUnsent(post, state.content)), ...(sent && toParts(sent)) }
      const theirs: Parts = omit(changesOf(toWrittenContent(now, form), saved, post), Object.keys(ours))
      if (now.content?.coverUrl === saved.content?.coverUrl) delete theirs.coverAttachmentId
      const recipients = recipientsOf(now)
      const areTheirs =
        !('recipientUserIds' in ours) && havePrivatePostRecipientsChanged({ state: { ...state, ...recipients }, saved })
      const place = followPlace(state, saved, now)
      arrived = omit(arrived, [
        ...Object.keys(theirs),
        ...(areTheirs ? Object.keys(recipients) : []),
        ...(place === state ? [] : ['folderId']),
      ])
      return {
        ...place,
        ...(areTheirs && recipients),
        content: filterContent(state.content, (part) => !(part in theirs)),
      }
    },
  }
}
