/*
 * Shows the pencil that starts editing what is counted, for room admins whose settings have loaded
 * completely. It stays mounted during the edit but renders nothing, which lets its effect hand
 * focus back afterwards.
 */
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { Button } from 'kits/buttons/buttonIndex'
import { useEffect, useRef } from 'react'
import { useReopening } from '~/_components/RecordForm/useReopening'
import { useTranslate } from '~/_translate/useTranslate'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import { useHelpDeskContext } from '../Context/HelpDeskContext'
import { useHelpDeskDashboardEditContext } from './HelpDeskDashboardEditContext'

/** Lets those who look after the room choose what it counts by. */
export function EditButton() {
  const { roomId } = useHelpDeskContext()
  const { editMode, setEditMode, settings, form } = useHelpDeskDashboardEditContext()
  const isRoomAdmin = useIsRoomAdmin({ roomId })
  const mayEdit = isRoomAdmin && settings.isComplete
  // Passes a way to enter edit mode without a click, along with the same condition that governs
  // the pencil.
  useReopening(form.getParcel, mayEdit, () => setEditMode(true))
  const label = useTranslate({ id: 'choose_ticket_counts', defaultText: 'Choose what is counted' })
  const pencil = useRef<HTMLButtonElement>(null)
  useEffect(() => {
    if (!editMode) return
    // The cleanup runs once editMode turns false, when the pencil is rendered again and its ref is
    // set. Focus moves only if it has dropped to the body, so it is not taken from a place the
    // member has chosen.
    return () => {
      if (document.activeElement === document.body) pencil.current?.focus() // the buttons of the edit have gone
    }
  }, [editMode])
  if (editMode || !mayEdit) return null
  return (
    <Button
      ref={pencil}
      tertiary
      withBorder
      center
      width="2.5rem"
      rightIcon={faPencil}
      aria-label={label}
      onClick={() => setEditMode(true)}
    />
  )
}
