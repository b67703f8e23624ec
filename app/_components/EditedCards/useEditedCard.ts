import { rememberPlace } from 'kits/react-tools/rememberPlace'
import { useFocusNear } from 'kits/react-tools/useFocusNear'
import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { leadTo } from '~/_helpers/leadTo'
import { useStayWhileEdited } from './EditedCards'

/** A card of a list that is edited in its place. */
export function useEditedCard(id: number | string, startsEdited = false) {
  const [isEditing, setEditing] = useState(startsEdited)
  useStayWhileEdited(id, isEditing)
  const card = useRef<HTMLDivElement>(null)
  useFocusNear(card)
  /** What comes when the edit begins. It takes the focus by `tabIndex={-1}`. */
  const fields = useRef<HTMLDivElement>(null)
  const editButton = useRef<HTMLButtonElement>(null)
  /** What was pressed goes: the keyboard goes on with what comes, which may lie beyond the window's edge. */
  const turn = (isEditing: boolean) => {
    const { activeElement } = document
    // the button that has saved was locked meanwhile, and has lost the focus to what is around
    const hasFocus = card.current?.contains(activeElement) || activeElement?.contains(card.current)
    const focusNear = rememberPlace(fields.current)
    flushSync(() => setEditing(isEditing))
    if (!hasFocus) return
    if (card.current) leadTo(card.current, (isEditing ? fields : editButton).current, { block: 'nearest' })
    else focusNear() // the list wanted it for its edit only
  }
  return { isEditing, startEditing: () => turn(true), endEditing: () => turn(false), card, fields, editButton }
}
