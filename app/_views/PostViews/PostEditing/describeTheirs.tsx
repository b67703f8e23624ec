import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { TheirVersion } from '~/_components/Post/TheirVersion'
import { Translate } from '~/_translate/Translate'

/** Asked before `parts` of a post go out that somebody else has changed, too. */
export const describeTheirs = (theirs: SavedPost, parts: string[], post: PostContextState) => ({
  message: (
    <Translate
      id="replace_changes_of_others"
      defaultText="Somebody else has changed the same in the meantime. If you publish, your version takes the place of theirs:"
    />
  ),
  details: <TheirVersion {...{ theirs, parts, post }} />,
  confirmButtonText: <Translate id="replace_theirs" defaultText="Publish mine" />,
  cancelButtonText: <Translate id="go_on_editing" defaultText="Go on editing" />,
})
