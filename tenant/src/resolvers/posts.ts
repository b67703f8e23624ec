import type { Caller, TenantContext } from '../context.ts'
import type { Post, Readable } from '../data/posts.ts'

export const posts = ({ data }: TenantContext) => {
  const membersOf = (ids: number[]) => ids.map((userId) => data.members.find(({ id }) => id === userId))

  const findPost = (postId: number) => data.posts.find(({ id }) => id === postId)
  const postWith = (commentId: number) => data.posts.find(({ comments }) => comments.some(({ id }) => id === commentId))
  const findComment = (commentId: number) => postWith(commentId)?.comments.find(({ id }) => id === commentId)

  const viewsOf = (item: Readable | undefined) =>
    item && {
      total: item.views.length,
      views: item.views.map((view) => ({ ...view, user: membersOf([view.userId])[0] })),
    }
  const unreadsOf = (item: Readable | undefined, post: Post | undefined) => {
    const readers = item?.views.map(({ userId }) => userId) ?? []
    const room = data.rooms.find(({ id }) => id === post?.roomId)
    const unreads = membersOf(room?.memberIds.filter((id) => !readers.includes(id)) ?? [])
    return { total: unreads.length, unreads }
  }

  return {
    getPost({ postId }: { postId: number }, { userId }: Caller) {
      const post = findPost(postId)
      const room = data.rooms.find(({ id }) => id === post?.roomId)
      return (
        post && {
          ...post,
          room,
          folder: room?.folders.find(({ id }) => id === post.folderId),
          form: { id: 3, type: post.formType },
          user: membersOf([post.userId])[0],
          totalLikes: post.likedBy.length,
          likedByMe: post.likedBy.includes(userId),
          totalComments: post.comments.length,
          read: post.views.some((view) => view.userId === userId),
        }
      )
    },
    getPostLikes: ({ postId }: { postId: number }) => membersOf(findPost(postId)?.likedBy ?? []),
    getCommentLikes: ({ commentId }: { commentId: number }) => membersOf(findComment(commentId)?.likedBy ?? []),
    getPostViews: ({ postId }: { postId: number }) => viewsOf(findPost(postId)),
    getCommentViews: ({ commentId }: { commentId: number }) => viewsOf(findComment(commentId)),
    getPostUnreads: ({ postId }: { postId: number }) => unreadsOf(findPost(postId), findPost(postId)),
    getCommentUnreads: ({ commentId }: { commentId: number }) => unreadsOf(findComment(commentId), postWith(commentId)),
    sendPostViewsReport: true,
    trackUserVideoViewTime: true,
  }
}
