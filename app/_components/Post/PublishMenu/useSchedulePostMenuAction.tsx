/*
 * Builds the menu row that opens the scheduling dialog for the open post. The dialog gets
 * setPostSchedule as its callback, so the time chosen there goes straight to useScheduledPost, and
 * this hook neither sees nor checks it.
 */
import { faClock } from '@fortawesome/free-solid-svg-icons/faClock'
import type { ActionMenuItem } from '~/_components/Menus/ActionMenu'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useLeadToUnreadable } from '~/_helpers/useLeadToUnreadable'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useScheduledPost } from './useScheduledPost'

/** The menu's row that asks when the post is to be published, and what that row does. */
export function useSchedulePostMenuAction() {
  const { openModal } = useModal()
  const { setPostSchedule } = useScheduledPost()
  // Decides the label alone: a draft that already has a schedule reads "Change the time", but a
  // click takes the same path in both cases.
  const isScheduled = usePostContextState(({ saved }) => !!saved?.scheduledDraft)
  const label = useTranslate(
    isScheduled
      ? { id: 'edit_post_schedule', defaultText: 'Change the time' }
      : { id: 'schedule', defaultText: 'Schedule' },
  )

  const leadToUnreadable = useLeadToUnreadable()
  const onSchedulePostClick = () => {
    // A truthy answer ends the click here, and the dialog stays closed.
    if (leadToUnreadable()) return
    openModal(
      ModalTypes.schedulePost,
      { title: <Translate id="schedule_post" defaultText="Schedule post" />, width: '28.125rem' },
      { updatePostSchedule: setPostSchedule },
    )
  }
  const schedulePost: ActionMenuItem = {
    id: 'schedulePost',
    label,
    icon: faClock,
    active: false,
    onClick: onSchedulePostClick,
  }
  return { schedulePost, onSchedulePostClick }
}
