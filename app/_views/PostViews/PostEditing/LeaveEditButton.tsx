import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Button } from 'kits/buttons/buttonIndex'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'

/** Goes back to reading the post, without what was changed. */
export function LeaveEditButton() {
  const isPostEdited = usePostContextState((post) => post.isPostEdited)
  const post = usePostContextStore()
  return (
    <Button
      type="button"
      secondary
      width="fit-content"
      text={<Translate id={isPostEdited ? 'discard_changes' : 'view_post'} />}
      rightIcon={faXmark}
      onClick={() => post.get().setMode(ModeTypes.view)}
    />
  )
}
