/*
 * Sets what members answer to posts and counts it for those who may edit them. Readers come in
 * through `setViewerInput`, where `refusalOf` decides first; editors pass `findOwnPost` and are
 * free of those limits. Both ways end in `setAnswer`, which alone writes `post.answers` here.
 * `statisticsOf` serves the statistics as well as `remind`, so reminders go to the same members
 * that a filter lists.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import { notify } from '../posts/notify.ts'
import { findPost, postFor } from '../posts/postAccess.ts'
import { ATTENDING, answerOptionsOf, membersAsked } from '../posts/postAnswers.ts'
import { mayEdit } from '../posts/postRights.ts'
import { refusalOf } from './answerChecks.ts'
import { laterOf } from './series.ts'

type Input<Fields> = { input: { postId: number } & Fields }
interface OwnAnswer {
  value: unknown
  isRecurringTemplateSaveType?: boolean | null
}
interface Wanted {
  responseFilter?: unknown
  searchQuery?: string | null
}

const NO_RESPONSE = 'No Response'

/** What readers answer to a post. */
export const answers = (tenant: TenantContext) => {
  const { data } = tenant
  /** The post, for those who follow its answers. */
  function findOwnPost(postId: number, userId: number) {
    const post = findPost(data, postId, userId)
    if (!mayEdit(data, post, userId)) throw new GraphQLError('Only who may edit the post sees and changes its answers')
    return post
  }

  /** Seats, lockouts and the like hold for readers alone. */
  function setAnswer(post: Post, userId: number, response: unknown, checkedIn = false) {
    // The comparison is strict: the option 1 is not met by "1". A post without answer options
    // refuses everything.
    if (!answerOptionsOf(data, post)?.values?.includes(response)) throw new GraphQLError('This is none of the answers')
    // The member's entry is replaced as a whole, so an answer set without `checkedIn` takes back
    // an earlier check-in.
    post.answers = { ...post.answers, [userId]: { response, checkedIn } }
  }
  function setAnswerOfOther(post: Post, userId: number, response: unknown, checkedIn?: boolean) {
    // Editors may pass over seats and lockouts, but can't answer for somebody whom the post
    // doesn't ask.
    if (!membersAsked(data, post).some(({ id }) => id === userId))
      throw new GraphQLError('The post does not ask this member')
    setAnswer(post, userId, response, checkedIn)
    return true
  }

  /** Tells the members who have given this answer of the post again. */
  function remind({ postId, viewerInputValue }: { postId: number; viewerInputValue: string }, { userId }: Caller) {
    const post = findOwnPost(postId, userId)
    // The answer arrives as text, so "1" has to find the option 1. A text that matches no option,
    // such as "no_response", goes on as the name of a filter.
    const answer = answerOptionsOf(data, post)?.values?.find((value) => `${value}` === viewerInputValue) // a tick is a number
    const { users } = statisticsOf(data, post, answer ?? viewerInputValue, '')
    notify(tenant, post, userId, { targeted: users.map(({ user }) => user.id) })
    return true
  }

  return {
    setViewerInput({ input }: Input<OwnAnswer>, { userId }: Caller) {
      const { postId, value, isRecurringTemplateSaveType } = input
      const post = findPost(data, postId, userId)
      // A refusal for this post ends the call before anything is written; later posts of the
      // series are merely passed over.
      const refusal = refusalOf(data, post, userId, value)
      if (refusal) throw new GraphQLError(refusal)
      setAnswer(post, userId, value)
      const later = isRecurringTemplateSaveType ? laterOf(data, post) : []
      // One that is full already doesn't stand in the way of the others.
      for (const each of later) if (!refusalOf(data, each, userId, value)) setAnswer(each, userId, value)
      return postFor(data, post, userId)
    },
    adminSetViewerInput: ({ input }: Input<{ userId: number; value: unknown }>, caller: Caller) =>
      setAnswerOfOther(findOwnPost(input.postId, caller.userId), input.userId, input.value),
    // Checking in also sets the answer, so somebody who had declined or never answered attends
    // from then on. It fails where attending is none of the post's answers.
    adminCheckInUser: ({ input }: Input<{ userId: number }>, caller: Caller) =>
      setAnswerOfOther(findOwnPost(input.postId, caller.userId), input.userId, ATTENDING, true),
    sendViewerInputReport: ({ input }: Input<object>, { userId }: Caller) => Boolean(findOwnPost(input.postId, userId)),
    renotifyPostUsersWhoHaventResponded: ({ postId }: { postId: number }, caller: Caller) =>
      remind({ postId, viewerInputValue: 'no_response' }, caller),
    renotifyViewerInputUsers: remind,

    getPostViewerInputStats({ input }: Input<Wanted>, { userId }: Caller) {
      const { postId, responseFilter, searchQuery } = input
      const post = findOwnPost(postId, userId)
      return statisticsOf(data, post, responseFilter ?? 'all', searchQuery ?? '')
    },
  }
}

function statisticsOf(data: Data, post: Post, filter: unknown, search: string) {
  const { defaultValue = 0, values = [] } = answerOptionsOf(data, post) ?? {}
  // The stored answer is spread last and so replaces the two defaults. Answers of members who are
  // not asked any more are left out of all counts.
  const all = membersAsked(data, post).map((user) => ({
    user,
    response: NO_RESPONSE,
    checkedIn: false,
    ...post.answers?.[user.id],
  }))
  type Entry = (typeof all)[number]

  const isSilent = ({ response }: Entry) => response === NO_RESPONSE
  // Where "Completed" is an option, it alone counts as done; otherwise any answer but 0 does.
  const isDone = ({ response }: Entry) =>
    values.includes('Completed') ? response === 'Completed' : response !== NO_RESPONSE && response !== 0
  const filters = new Map<unknown, (entry: Entry) => boolean>([
    ['all', () => true],
    ['checked_in', ({ checkedIn }) => checkedIn],
    ['no_response', isSilent],
    ['completed', isDone],
  ])
  // Silent members count as what the form assumes of them.
  const hasAnswer = (entry: Entry) => (isSilent(entry) ? defaultValue : entry.response) === filter
  // A filter without an entry in the map is taken as an answer. With a default of 0, the filter 0
  // gives those who answered 0 and those who are silent.
  const requested = all.filter(filters.get(filter) ?? hasAnswer)
  // The search by name narrows `users` alone; `requestedStatus` is counted before it and doesn't
  // change with the search.
  return {
    id: data.strict ? post.id : JSON.stringify([post.id, filter, search]),
    users: requested.filter(({ user }) => user.displayName.toLowerCase().includes(search.trim().toLowerCase())),
    counts: { all: all.length, noResponse: all.filter(isSilent).length, requestedStatus: requested.length },
  }
}
