import type { SavedPost } from '~/_components/Post/PostContext/types'

/** What every action of a post's menus takes. */
export interface PostAction {
  post: SavedPost
}
