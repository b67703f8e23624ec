/*
 * Turns what editors send into drafts, scheduled posts and published ones, and also cancels,
 * deletes, copies and approves posts. `edited` is the shared middle: it moves the post, checks the
 * sender's rights and works out the result as a separate object, which `create`, `updateDraft` and
 * `publishEdited` then put into `data.posts`. The flags `draft` and `scheduledDraft` carry a
 * post's state, and saving and cancelling are refused when they show that the step comes too late.
 * Publishing makes its checks first, then writes, then tells the readers.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { createPost } from '../../data/createPost.ts'
import { statuses } from '../../data/forms.ts'
import type { Post } from '../../data/posts.ts'
import { now } from '../../now.ts'
import { noteClosing } from '../dashboards/tickets.ts'
import { checkIdle, datesOf, laterOf, makeSeries, setTimes } from '../events/series.ts'
import { typeOf } from '../forms/forms.ts'
import { audienceOf, notify } from '../posts/notify.ts'
import { findPost, isPublished, postFor } from '../posts/postAccess.ts'
import { statusFor } from '../posts/postAnswers.ts'
import { checkRoom, fieldsOf, formSeenBy, isOwnerFor, mayChange } from '../posts/postRights.ts'
import { checkOverlap, checkRequired, checkRightsToFill } from './postChecks.ts'
import { publish, publishFiles, tellReaders } from './publication.ts'
import { contentFrom, type WrittenContent } from './writtenContent.ts'

/**
 * Null counts as left out, except in `notifyPolicy`, where null overwrites what the post had.
 */
interface Edit {
  roomId?: number | null
  folderId?: number | null
  recipientUserIds?: number[] | null
  recipientEmails?: string[] | null
  content?: WrittenContent | null
  scheduledTime?: number | null
  notifyPolicy?: string | null
  isRecurringTemplateSaveType?: boolean | null
}
type PostArguments = { postId: number }

/** Whoever is told of such posts is told of their changes, too. */
const toldAgain = ['task', 'help_desk', 'event']
type Input<Fields> = { input: Fields }

export const postWriting = (tenant: TenantContext) => {
  const { data } = tenant

  /** Without a folder a post stays in its own, or goes to the first one of another room. */
  function moved(post: Post, { roomId, folderId }: Edit): Post {
    // A given `folderId` is looked for in all rooms, and the room that holds it wins over any
    // `roomId` sent along. Without one, the first folder of the wanted room is taken; if neither
    // is given, nothing is found and the post stays put.
    const folder = data.rooms
      .flatMap((room) => room.folders.map((each) => ({ ...each, roomId: room.id })))
      .find((each) => (folderId ? each.id === folderId : each.roomId === roomId))
    if (folderId && !folder) throw new GraphQLError('This folder has been deleted')
    if (!folder || (folderId ? folderId === post.folderId : folder.roomId === post.roomId)) return post
    const { formId } = folder
    // The new folder may hold another type of post, so the old properties are dropped and the
    // status starts at the first one of the new type, or undefined where that type has none.
    const typeSpecificProps = { status: statuses[typeOf(data, folder)]?.[0] }
    return { ...post, roomId: folder.roomId, folderId: folder.id, formId, typeSpecificProps }
  }

  /** The post as it will be, once all of it has been found in order. */
  function edited(post: Post, edit: Edit, userId: number): Post {
    // A post stays what it was begun as.
    if (post.recipientIds ? edit.roomId || edit.folderId : edit.recipientUserIds || edit.recipientEmails)
      throw new GraphQLError('A post goes either to a room or to its recipients')
    const next = moved(post, edit)
    // Drafts are checked against a room just when they change to it; `publishEdited` checks a new
    // post's room again.
    if (next.roomId !== post.roomId) checkRoom(data, next, userId)
    const written = edit.content ?? {}
    // From here on `next` counts, not `post`: after a move the fields and the rights to fill them
    // are those of the new folder.
    checkRightsToFill(data, next, userId, Object.keys(written.form ?? {}))
    const content = contentFrom(data, next, written)
    // Texts that nobody types, such as the post's own number.
    for (const { name, type, options } of fieldsOf(data, next))
      if (type.startsWith('input') && options.default_value && !Object.hasOwn(content.form, name))
        content.form[name] = { name, value: `${options.default_value}`.replace(':post_id', `${post.id}`) }
    // The default steps in for undefined alone, so leaving out the policy keeps the old one.
    const { recipientUserIds, recipientEmails, scheduledTime, notifyPolicy = post.notifyPolicy } = edit
    return {
      ...next,
      content,
      notifyPolicy,
      ...(recipientUserIds && { recipientIds: recipientUserIds }),
      ...(recipientEmails && { recipientEmails }),
      ...(scheduledTime && !isPublished(post) && { scheduledTime, draft: false, scheduledDraft: true }),
    }
  }

  function create(post: Partial<Post>, edit: Edit, userId: number) {
    // Deleting sets a flag and leaves the post in the list, so its id isn't given out again: with
    // 41 as the highest, the next post gets 42.
    const id = Math.max(...data.posts.map((each) => each.id)) + 1
    // The draft joins the list after `edited` has accepted it, so a refused one leaves nothing
    // behind.
    const created = edited(createPost({ id, userId, draft: true, createdTimestamp: now(), ...post }), edit, userId)
    data.posts.push(created)
    return postFor(data, created, userId)
  }

  /** A save may come late. It brings back nothing that was deleted, and changes nothing that has been published. */
  function updateDraft({ input: { postId, ...edit } }: Input<Edit & PostArguments>, { userId }: Caller) {
    const post = findPost(data, postId, userId)
    // A scheduled post takes a save that brings a time of its own. One without it, such as a late
    // save from before the scheduling, is refused.
    const isOpen = post.draft || (post.scheduledDraft && edit.scheduledTime)
    if (post.deleted || !isOpen) throw new GraphQLError('This post is no draft any more')
    // The stored record is filled in place, so whatever else refers to it sees the change.
    return postFor(data, Object.assign(post, edited(post, edit, userId)), userId)
  }

  function publishEdited({ input: { postId, ...edit } }: Input<Edit & PostArguments>, { userId }: Caller) {
    const post = findPost(data, postId, userId)
    const content = edit.content ?? undefined
    if (post.deleted || !mayChange(data, post, userId, content)) throw new GraphQLError('You may not change this post')
    checkIdle(post)
    // This has to be read before the post is overwritten, as the later steps depend on how it
    // stood until now.
    const isNew = !isPublished(post)
    const next = edited(post, edit, userId)
    if (next.recipientIds) {
      if (!next.recipientIds.length && !next.recipientEmails?.length)
        throw new GraphQLError('The post has no recipients')
    } else if (isNew) checkRoom(data, next, userId)
    if (edit.notifyPolicy === 'allMembers' && !isOwnerFor(data, next, userId))
      throw new GraphQLError('Only owners notify all members')
    // A new post must have all its required fields. For a published one just the sent fields are
    // looked at, so an edit of the title alone isn't held up by a field that was added to the form
    // later.
    checkRequired(data, next, userId, isNew ? undefined : Object.keys(content?.form ?? {}))
    const isForSeries = edit.isRecurringTemplateSaveType === true
    // These posts are about to be replaced by the new series, so `checkOverlap` must not take them
    // for other events in the way.
    const replaced = isForSeries ? laterOf(data, post) : []
    const dates = datesOf(data, post, next, isForSeries)
    if (isNew || content?.form?.event_datetime) checkOverlap(data, next, dates, replaced)

    // No check in this method comes after this line, so an edit that one of them refuses leaves
    // the stored post as it was.
    Object.assign(post, next)
    // A scheduled post stops here, with its content saved. `publishWhatIsDue` later publishes it
    // and makes its series.
    if (isNew && edit.scheduledTime) return postFor(data, post, userId)
    if (dates[0]) post.content = setTimes(post.content, dates[0])
    if (isNew) publish(tenant, post)
    else {
      post.editedTimestamp = now()
      // A post of a series that is edited by itself is marked as split from it; an edit for the
      // whole series clears the mark.
      post.isSplit = Boolean(post.series) && !isForSeries
      publishFiles(post)
      if (edit.notifyPolicy && toldAgain.includes(typeOf(data, post)))
        notify(tenant, post, userId, audienceOf(data, post))
    }
    noteClosing(data, post)
    if (isForSeries) makeSeries(tenant, post, dates, replaced)
    tellReaders(tenant, post, userId)
    return postFor(data, post, userId)
  }

  return {
    createPostDraft: ({ input }: Input<Edit>, { userId }: Caller) => create({}, input, userId),
    createPrivatePostDraft: ({ input }: Input<Edit>, { userId }: Caller) =>
      create({ formId: data.appSettings.private_message_form_id, recipientIds: [] }, input, userId),
    updatePostDraft: updateDraft,
    updatePrivatePostDraft: updateDraft,
    publishPost: publishEdited,
    publishPrivatePost: publishEdited,
    cancelScheduledPost({ postId }: PostArguments, { userId }: Caller) {
      const post = findPost(data, postId, userId)
      if (post.deleted || !post.scheduledDraft) throw new GraphQLError('This post is not scheduled any more')
      // With `draft` set again, `updateDraft` takes saves without a scheduled time.
      Object.assign(post, { draft: true, scheduledDraft: false, scheduledTime: undefined })
      return postFor(data, post, userId)
    },
    deletePost({ postId, isRecurringTemplateSaveType }: PostArguments & Edit, { userId }: Caller) {
      const post = findPost(data, postId, userId)
      if (!mayChange(data, post, userId)) throw new GraphQLError('You may not delete this post')
      checkIdle(post)
      // The array is complete before the first post is marked, so `laterOf` sees the series as it
      // stood.
      for (const each of [post, ...(isRecurringTemplateSaveType ? laterOf(data, post) : [])]) {
        each.deleted = true
        tellReaders(tenant, each, userId)
      }
      return postFor(data, post, userId)
    },
    /** The copy is a draft of whoever asks for it. */
    clonePost({ postId }: PostArguments, { userId }: Caller) {
      const original = findPost(data, postId, userId)
      const { roomId, folderId, formId, recipientIds, recipientEmails } = original
      // The empty edit still runs through `edited`, which fills in default texts with the copy's
      // own id.
      const copy = create({ roomId, folderId, formId, recipientIds, recipientEmails }, {}, userId)
      // `create` answers with what the caller reads, so the stored record has to be fetched before
      // it can be changed.
      const post = findPost(data, copy.id, userId)
      // What the server has filled in, such as the post's own number, is the copy's.
      const form = { ...formSeenBy(data, original, userId), ...post.content.form }
      // The deep copy keeps the two posts from sharing nested values; otherwise a change inside
      // one form could show up in the other.
      post.content = structuredClone({ ...original.content, form, id: copy.id })
      return postFor(data, post, userId)
    },
    approvePost({ postId }: PostArguments, { userId }: Caller) {
      const post = findPost(data, postId, userId)
      if (!isOwnerFor(data, post, userId)) throw new GraphQLError('Only owners approve posts')
      // Approving a post that isn't pending leaves its status alone, so a second approval doesn't
      // set a ticket back that has moved on.
      if (statusFor(data, post, post.userId) === 'Pending approval') {
        const status = 'In progress'
        post.typeSpecificProps = { ...post.typeSpecificProps, status }
        // The status is held in the form as well, where the form has such a field, and both places
        // have to agree.
        if (post.content.form.ticket_status) post.content.form.ticket_status.value = status
      }
      tellReaders(tenant, post, userId)
      return postFor(data, post, userId)
    },
  }
}
