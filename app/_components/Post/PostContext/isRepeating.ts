import type { PostState, SavedPost } from './types'

/** Whether an event with a rule of repetition stands in a version of a post. */
export function isRepeating(post: Pick<SavedPost, 'content'> | Pick<PostState, 'content'> | null) {
  const rule = post?.content?.form?.event_datetime?.value?.recurring
  return !!rule && rule !== 'none'
}
