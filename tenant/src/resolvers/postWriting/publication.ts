import type { Caller, TenantContext } from '../../context.ts'
import { filesIn } from '../../data/attachments.ts'
import type { Post } from '../../data/posts.ts'
import { now } from '../../now.ts'
import { audienceOf, notify } from '../posts/notify.ts'
import { hasRead, maySee, postFor, tellCount } from '../posts/postAccess.ts'

/** Tells those who have the post open. All get the same record: that of `userId`, who has changed it. */
export const tellReaders = ({ data, events }: TenantContext, post: Post, userId: number) =>
  events.publish('postPublished', { appId: data.appSettings.vapp_id, postId: post.id }, (_: unknown, reader: Caller) =>
    maySee(data, post, reader.userId) ? postFor(data, post, userId) : null,
  )

/** Its files are drafts as long as no published post holds them. */
export function publishFiles(post: Post) {
  for (const file of filesIn(post.content)) file.draft = false
}

/** A post is in its lists before anybody hears of it. */
export function publish(tenant: TenantContext, post: Post) {
  const time = now()
  Object.assign(post, { draft: false, scheduledDraft: false, createdTimestamp: time, lastCommentTimestamp: time })
  publishFiles(post)
  notify(tenant, post, post.userId, audienceOf(tenant.data, post))
  announce(tenant, post)
}

/** Has clients load the lists that hold the post, and the counts of those who haven't read it. */
export function announce(tenant: TenantContext, post: Post) {
  const { data, events } = tenant
  const { id, roomId, recipientIds } = post
  const notice = { id, appId: data.appSettings.vapp_id, roomId }
  if (!recipientIds) {
    events.publish('postPublishedInHomefeed', notice)
    events.publish('postPublishedInRoom', notice)
  }
  for (const userId of recipientIds ?? data.rooms.find((room) => room.id === roomId)?.memberIds ?? [])
    if (!hasRead(data, post, userId)) tellCount(tenant, userId, roomId, 'new')
}
