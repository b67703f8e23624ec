/*
 * Puts a switch below a post that allows or prohibits comments on it. The outer component decides
 * whether there is a switch at all, and mounts the inner one only with a definite id, which the
 * two mutations need.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { useIsAllowedToEdit } from '~/_components/Post/useIsAllowedToEdit'
import { Translate } from '~/_translate/Translate'
import { useDisableComments, useEnableComments } from '~/graphql/hooks/posts/postsHooksIndex'
import { MaxWidthContainer } from '../PostDetails/MaxWidthContainer'

const Place = styled(MaxWidthContainer)({ paddingTop: '0.5rem', ...screenOnly })

function CommentsSwitch({ postId }: { postId: number }) {
  const prohibitComments = usePostContextState(({ saved }) => !!saved?.prohibitComments)
  const { enableComments, loading: isEnabling } = useEnableComments({ postId })
  const { disableComments, loading: isDisabling } = useDisableComments({ postId })
  // A change is ignored while either request is under way, so that enabling and disabling don't
  // overlap. The switch keeps no state of its own: it turns when `prohibitComments` changes in the
  // saved post.
  const change = () => {
    if (isEnabling || isDisabling) return
    void (prohibitComments ? enableComments() : disableComments())
  }
  return (
    <Checkbox
      variant="switch"
      tertiary
      inlineLabel
      label={<Translate id="enable_comments" />}
      checked={!prohibitComments}
      onChange={change}
    />
  )
}

/** For those who may edit the post around: whether it can be commented. */
export function EnableCommentsToggle() {
  // The id doubles as the condition: it is undefined for a post that is cached only, being edited
  // or scheduled, and then nothing is drawn.
  const postId = usePostContextState(({ saved, mode, isScheduledPost }) =>
    saved && !saved.cached && mode === ModeTypes.view && !isScheduledPost ? saved.id : undefined,
  )
  const isAllowedToEdit = useIsAllowedToEdit()
  if (!postId || !isAllowedToEdit) return null
  return (
    <Place>
      <CommentsSwitch postId={postId} />
    </Place>
  )
}
