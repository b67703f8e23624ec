import { difference, groupBy, isEqual, mapValues, omit, omitBy, pickBy } from 'es-toolkit'
import {
  checkIfPostIsEdited,
  hasRoomOrFolderChanged,
  havePrivatePostRecipientsChanged,
  omitSameRecipients,
} from './checkIfPostIsEdited'
import { isMissing } from './findMissing'
import { followPlace } from './followPlace'
import { getOfferedContent } from './getOfferedContent'
import { recipientsOf } from './getStart'
import type { PostContextState } from './PostContextState'
import { findChanges, hasParts, omitTidied, type Parts, toContent, toParts } from './postParts'
import { getInitialState } from './reducer'
import { goesOnFrom, saysTheSame, valueOfPart } from './sameWords'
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
  | 'state'
  | 'saved'
  | 'lastSaved'
  | 'chosenEntities'
  | 'form'
  | 'formId'
  | 'removedFields'
  | 'isPrivate'
  | 'isAdmin'
  | 'mode'
>

const filterContent = (content: PostContent, isMeant: (part: string, value: unknown) => boolean) =>
  toContent(pickBy(toParts({ content }), (value, part) => isMeant(part as string, value)))

const IN_DOUBT = Symbol('in doubt')

/** How long after a save, in ms, another version may still come from a device that was writing at the same time. */
const OVERLAP = 30_000

/** Knows which of the entries of a post have reached the server. */
export function createDelivery(getRights: () => { isSuperAdmin: boolean }) {
  /** What the server has got last of each part, or that this isn't known. */
  let arrived: Parts = {}
  /**
   * What has arrived since the draft was read last. Another device that was writing at the same time may have replaced it
   * without having seen it.
   */
  let unseen: Parts = {}
  let lastArrival = 0
  /** Sent without an answer: the server may take it late, after something newer. */
  let unanswered: PostChanges[] = []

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

  /** Whether the member sees any of the parts that others have changed in a newer version. */
  function areSeen(theirs: Parts, now: SavedPost, post: Post) {
    const before = toWrittenContent(post.saved!, post.form)
    const known = toParts({ content: before })
    // covers are often the server's choice, and so are pictures of files: these are no change the other way round
    const changedBack = changesOf(before, now, post)
    const seen = omitBy(theirs, (_, part) => part === 'coverAttachmentId' || (part in known && !(part in changedBack)))
    return hasParts({ content: getOfferedContent(post, toContent(seen)) })
  }

  return {
    findUnsent,
    /** Whether a post that was read after a lost answer has all that was sent. */
    hasArrived({ content, ...others }: PostChanges, now: SavedPost, { form }: Post) {
      const state = { ...getInitialState(now), ...others, content: omitTidied(content, now, form) }
      return !checkIfPostIsEdited({ state: omitSameRecipients(state, now), saved: now, form, ...getRights() })
    },
    /** Whether it has nothing but what was sent: an earlier draft may begin alike, or be for others. */
    isMadeOf({ content }: PostChanges, draft: SavedPost, post: Post) {
      const offered = getOfferedContent(post, toWrittenContent(draft, post.form))
      const others = omit(toParts({ content: offered }), ['coverAttachmentId', ...Object.keys(toParts({ content }))])
      return (
        !!draft.isPrivate === post.isPrivate && Object.values(others).every((value) => isMissing(valueOfPart(value)))
      )
    },
    /** What fields start with by themselves doesn't count. */
    hasUnsent: (post: Post) => hasParts(findUnsent(post, post.state.content)),
    /** The server may have tidied what it has from here: that is no change. */
    omitArrived: (content: PostContent) =>
      filterContent(content, (part, value) => !(part in arrived && isEqual(arrived[part], value))),
    /** Whether the server takes it turns out later, or never: until then nobody knows what it has. */
    begin(changes: PostChanges) {
      arrived = { ...arrived, ...mapValues(toParts(changes), () => IN_DOUBT) }
      unanswered = [...unanswered, changes]
    },
    confirm(changes: PostChanges) {
      arrived = { ...arrived, ...toParts(changes) }
      unanswered = unanswered.filter((each) => each !== changes)
      unseen = { ...unseen, ...omit(toParts({ content: changes.content }), ['coverAttachmentId']) }
      lastArrival = Date.now()
    },
    forget() {
      arrived = {}
      unseen = {}
      unanswered = []
    },
    /**
     * Whose the parts are that have changed in a version that was read: `ours`, which the server has tidied since; `late`,
     * sent from here before something newer; `replaced` by another device that hasn't seen what was written here.
     */
    judge(now: SavedPost, post: Post) {
      const changed = changesOf(toWrittenContent(now, post.form), post.saved!, post)
      const mayOverlap = Date.now() - lastArrival < OVERLAP
      const {
        ours = [],
        late = [],
        replaced = [],
      } = groupBy(Object.keys(changed), (part) => {
        const value = changed[part]
        if (part in unseen && saysTheSame(unseen[part], value)) return 'ours'
        if (unanswered.some((sent) => saysTheSame(toParts(sent)[part], value))) return 'late'
        return mayOverlap && part in unseen && !goesOnFrom(unseen[part], value) ? 'replaced' : 'theirs'
      })
      unseen = {}
      return { ours, late, replaced }
    },
    /**
     * The state beside a newer version of the post, which has the parts `ours` from here. What has changed there takes the
     * place of entries that aren't `own`: unsent or `lost`. `hasNews`: the member sees something that wasn't there.
     */
    mergeInto(now: SavedPost, post: Post, ours: string[], lost: string[] = []) {
      const { state, form } = post
      const saved = post.saved!
      const own = [...difference(Object.keys(toParts(findUnsent(post, state.content))), ours), ...lost]
      const changed = changesOf(toWrittenContent(now, form), saved, post)
      if (now.content?.coverUrl === saved.content?.coverUrl) delete changed.coverAttachmentId
      const theirs = omit(changed, [...own, ...ours])
      const recipients = recipientsOf(now)
      const areTheirs =
        ![...own, ...ours].includes('recipientUserIds') &&
        havePrivatePostRecipientsChanged({ state: { ...state, ...recipients }, saved })
      const place = followPlace(state, saved, now)
      arrived = omitBy(arrived, (value, part) => value !== IN_DOUBT && part in changed && !ours.includes(`${part}`))
      arrived = omit(arrived, [...(areTheirs ? Object.keys(recipients) : []), ...(place === state ? [] : ['folderId'])])
      return {
        state: {
          ...place,
          ...(areTheirs && recipients),
          content: filterContent(state.content, (part) => !(part in theirs)),
        },
        own,
        hasNews: areTheirs || place !== state || areSeen(theirs, now, post),
      }
    },
  }
}
