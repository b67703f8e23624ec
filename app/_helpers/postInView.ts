const MARK = 'data-open-post'

/** For the element around a post that is open, also while it is being read. */
export const markOpenPost = (postId: number) => ({ [MARK]: postId })

/** Whether the member has that post before them: not below a dialog, nor in the pane that a phone hides. */
export const isPostInView = (postId: number) =>
  [...document.querySelectorAll(`[${MARK}="${postId}"]`)].some((post) => !post.closest('[inert], [aria-hidden=true]'))
