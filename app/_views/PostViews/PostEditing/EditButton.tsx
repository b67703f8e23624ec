import { useIsRecurringEvent } from '~/_components/Post/PostContext/useIsRecurringEvent'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { EditEventButton } from './EditEventButton'
import { PencilButton } from './PencilButton'
import { useStartEdit } from './useStartEdit'

interface EditButtonProps {
  withText: boolean
}

function EditPostButton({ withText }: EditButtonProps) {
  const { startEdit, isStarting } = useStartEdit()
  return <PencilButton withText={withText} loading={isStarting} onClick={startEdit} />
}

/** Turns the post around into a form. Of a recurring event it asks first how many are meant. */
export function EditButton({ withText }: EditButtonProps) {
  const isRecurringEvent = useIsRecurringEvent()
  return (
    <ShowHideWrapper id="post-edit-button">
      {isRecurringEvent ? <EditEventButton withText={withText} /> : <EditPostButton withText={withText} />}
    </ShowHideWrapper>
  )
}
