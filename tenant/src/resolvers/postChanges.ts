import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../context.ts'
import { statuses } from '../data/forms.ts'
import type { Post } from '../data/posts.ts'
import { hasRead, isPublished, maySee, postFor, tellCount } from './postAccess.ts'

interface Edit {
  roomId?: number | null
  folderId?: number | null
  content?: Partial<Post['content']>
  scheduledTime?: number | null
}
type PostArguments = { postId: number }
type Flag = 'featured' | 'archived' | 'prohibitComments'

const now = () => Math.floor(Date.now() / 1000)

export const postChanges = (tenant: TenantContext) => {
  const { data, events } = tenant
  const appId = data.appSettings.vapp_id

  function find(postId: number, userId: number) {
    const post = data.posts.find(({ id }) => id === postId)
    if (!post || !maySee(data, post, userId)) throw new GraphQLError('No such post')
    return post
  }

  function apply(post: Post, { roomId, folderId, content, scheduledTime }: Edit) {
    const folder = data.rooms
      .flatMap((room) => room.folders.map((each) => ({ ...each, roomId: room.id })))
      .find((each) => (folderId ? each.id === folderId : each.roomId === roomId))
    // Without a folder a post stays in its own, or goes to the first one of another room.
    if (folder && (folderId ? folderId !== post.folderId : folder.roomId !== post.roomId)) {
      const { roomId, id: folderId, formType } = folder
      Object.assign(post, { roomId, folderId, formType, typeSpecificProps: { status: statuses[formType]?.[0] } })
    }
    post.content = { ...post.content, ...content, form: { ...post.content.form, ...content?.form } }
    if (scheduledTime) post.scheduledTime = scheduledTime
  }

  /** A post is in its lists before anybody hears of it. */
  function announce(post: Post) {
    const { id, roomId } = post
    const notice = { id, appId, roomId }
    events.publish('postPublishedInHomefeed', notice)
    events.publish('postPublishedInRoom', notice)
    for (const userId of data.rooms.find((room) => room.id === roomId)?.memberIds ?? [])
      if (!hasRead(data, post, userId)) tellCount(tenant, userId, roomId, 'new')
  }
  const tellReaders = (post: Post) =>
    events.publish('postPublished', { appId, postId: post.id }, (_: unknown, { userId }: Caller) =>
      postFor(data, post, userId),
    )

  const change =
    (apply: (post: Post, userId: number) => void) =>
    ({ postId }: PostArguments, { userId }: Caller) => {
      const post = find(postId, userId)
      apply(post, userId)
      return postFor(data, post, userId)
    }
  const setFlag = (flag: Flag, value: boolean) => change((post) => void Object.assign(post, { [flag]: value }))
  const setOwn = (list: 'likedBy' | 'bookmarkedBy' | 'subscriberIds', value: boolean) =>
    change((post, userId) => {
      const others = (post[list] ?? []).filter((id) => id !== userId)
      post[list] = value ? [...others, userId] : others
    })

  return {
    createPostDraft({ input }: { input: Edit }, { userId }: Caller) {
      const id = Math.max(...data.posts.map((post) => post.id)) + 1
      const post: Post = {
        id,
        roomId: 0,
        folderId: 0,
        userId,
        formType: 'discussion',
        deleted: false,
        draft: true,
        createdTimestamp: now(),
        content: { id, title: '', form: {}, tags: [], attachments: [] },
        likedBy: [],
        views: [],
        comments: [],
      }
      apply(post, input)
      data.posts.push(post)
      return postFor(data, post, userId)
    },
    publishPost({ input: { postId, ...edit } }: { input: Edit & PostArguments }, { userId }: Caller) {
      const post = find(postId, userId)
      if (post.deleted || post.userId !== userId) throw new GraphQLError('No such draft')
      const isNew = !isPublished(post)
      apply(post, edit)
      if (!data.rooms.find(({ id }) => id === post.roomId)?.memberIds.includes(userId))
        throw new GraphQLError('You may not write in this room')
      if (isNew) {
        const isScheduled = Boolean(edit.scheduledTime)
        Object.assign(post, { draft: false, scheduledDraft: isScheduled, createdTimestamp: now() })
        if (!isScheduled) announce(post)
      } else post.editedTimestamp = now()
      if (isPublished(post)) tellReaders(post)
      return postFor(data, post, userId)
    },

    likePost: setOwn('likedBy', true),
    unlikePost: setOwn('likedBy', false),
    bookmarkPost: setOwn('bookmarkedBy', true),
    unBookmarkPost: setOwn('bookmarkedBy', false),
    subscribeToPost: setOwn('subscriberIds', true),
    unsubscribeFromPost: setOwn('subscriberIds', false),
    featurePost: setFlag('featured', true),
    unFeaturePost: setFlag('featured', false),
    archivePost: setFlag('archived', true),
    unArchivePost: setFlag('archived', false),
    enableComments: setFlag('prohibitComments', false),
    disableComments: setFlag('prohibitComments', true),
  }
}
