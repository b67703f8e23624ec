/*
 * Decides which posts meet the options of a search other than its keyword. `isFoundPost` prepares
 * what is the same for every post, then returns a test to be run on each. The test first settles
 * whether the member may see the post at all, then goes through people, rooms, day, badge and
 * form, and ends with the files and fields that this member can read.
 */
import { filesIn } from '../../data/attachments.ts'
import { holdsBadge } from '../../data/badges.ts'
import type { Data } from '../../data/data.ts'
import { dayIn } from '../../data/eventTimes.ts'
import type { Post } from '../../data/posts.ts'
import { isPublished, maySee } from '../posts/postAccess.ts'
import { fieldsOf, formSeenBy } from '../posts/postRights.ts'
import { fits, isWithin, type Search } from './searchedValues.ts'

/**
 * Serves both as the ending of the `adv_has_` options and as the type compared with a post's
 * files, so the two must keep the same words.
 */
const fileKinds = ['file', 'image', 'video']

/** The options that only posts have. */
export const postOptions = [
  ...fileKinds.map((kind) => `adv_has_${kind}`),
  'adv_members',
  'adv_loops',
  'adv_include_archived',
  'adv_start',
  'adv_end',
  'cc',
]

/** Whoever wrote the post or a comment on it. */
const authorsOf = ({ userId, comments }: Post) => [
  userId,
  ...comments.filter(({ draft, deleted }) => !draft && !deleted).map((comment) => comment.userId),
]

const mentionedIn = ({ content: { mentions } }: Post): number[] =>
  Array.isArray(mentions) ? mentions.map((each) => each.user_id) : []

/** Which posts have all that a search asks for beside its keyword, of those that the member may see. */
export function isFoundPost(data: Data, search: Search, userId: number) {
  // `*` leaves an end open: with neither day given, the range below is `[* TO *]`.
  const { form_id_i: formId, adv_start: start = '*', adv_end: end = '*', badgeId } = search
  const wantedFiles = fileKinds.filter((kind) => search[`adv_has_${kind}`])
  // Worked out once for the whole search; without a `badgeId` the test never reads it.
  const awarded = data.members.filter((member) => holdsBadge(member, Number(badgeId))).map(({ id }) => id)
  // One match in the comma-separated list is enough: `3,8` fits [8]. An empty or missing list lets
  // every post through.
  const names = (list: string | undefined, ids: number[]) =>
    !list || list.split(',').some((id) => ids.includes(Number(id)))

  return (post: Post) => {
    if (!isPublished(post) || post.deleted || !maySee(data, post, userId)) return false
    if (post.archived && !search.adv_include_archived) return false
    if (!names(search.cc, mentionedIn(post))) return false
    if (!names(search.adv_members, authorsOf(post)) || !names(search.adv_loops, [post.roomId])) return false
    if (!isWithin(dayIn(post.createdTimestamp), `[${start} TO ${end}]`)) return false
    if (badgeId && !awarded.includes(post.userId)) return false
    if (Number(formId) && post.formId !== Number(formId)) return false

    // What the member may not read isn't found either.
    const form = formSeenBy(data, post, userId)
    // `form` comes last to replace the stored one, so a file in a field hidden from the member
    // doesn't count.
    const files = filesIn({ ...post.content, form })
    // Each wanted kind must be present, though different files may supply them.
    if (!wantedFiles.every((kind) => files.some(({ type }) => type === kind))) return false
    // Field values are compared only when a form is chosen, as the fields belong to that form.
    return !Number(formId) || fits(fieldsOf(data, post), form, search)
  }
}
