import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { leadTo } from '~/_helpers/leadTo'
import { useStayWhileEdited } from './EditedCards'

/** A card of a list that is edited in its place. */
export function useEditedCard(id: number | string, startsEdited = false) {
  const [isEditing, setEditing] = useState(startsEdited)
  useStayWhileEdited(id, isEditing)
  const card = useRef<HTMLDivElement>(null)
  /** What comes when the edit begins. It takes the focus by `tabIndex={-1}`. */
  const fields = useRef<HTMLDivElement>(null)
  const editButton = useRef<HTMLButtonElement>(null)
  /** What was pressed goes: the keyboard goes on with what comes, which may lie beyond the window's edge. */
  const turn = (isEditing: boolean) => {
    const { activeElement } = document
    // the button that has saved was locked meanwhile, and has lost the focus to what is around
    const hasFocus = card.current?.contains(activeElement) || activeElement?.contains(card.current)
    flushSync(() => setEditing(isEditing))
    // the card may have gone with its entry
    if (hasFocus && card.current) leadTo(card.current, (isEditing ? fields : editButton).current, { block: 'nearest' })
  }
  return { isEditing, startEditing: () => turn(true), endEditing: () => turn(false), card, fields, editButton }
}
