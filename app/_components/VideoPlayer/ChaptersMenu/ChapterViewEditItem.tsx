/*
 * Renders one row of the chapter list: a button that jumps to the chapter and, in edit mode,
 * buttons to change or remove it. The row keeps no state of its own. It sends the film to its time
 * through the menu's context, and hands changes to its parent's callbacks once a dialog has
 * confirmed them. The list then comes back through the props, and a row that was just written
 * scrolls into view.
 */
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Icon } from 'kits/icons/iconIndex'
import { isRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { styled, T6, TextBadge } from 'kits/settings-theme/themeIndex'
import { type MouseEvent, useEffect, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useSecondsToTime } from '~/_helpers/time/useSecondsToTime'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useChaptersMenu } from '../ChaptersMenuContext'
import type { Chapter } from './recogniseChapters'

const Row = styled('li')({ display: 'flex', alignItems: 'center' })
/**
 * `minWidth: 0` lets the button shrink below the width of its text, which leaves room for the two
 * actions beside it.
 */
const Jump = styled('button')(({ theme: { color } }) => ({
  flex: 1,
  minWidth: 0,
  padding: '0.5rem',
  border: 0,
  borderRadius: 6,
  background: 'none',
  color: 'inherit',
  textAlign: 'left',
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { background: color.neutral[50] } },
  '&:focus-visible': { outlineOffset: -2 },
}))
const Time = styled(TextBadge)(({ theme: { color } }) => ({
  width: 'fit-content',
  marginBottom: '0.25rem',
  padding: '0.25rem',
  borderRadius: 3,
  background: color.neutral[600],
  color: color.white,
}))
/**
 * A long word without spaces breaks rather than widening the row.
 */
const Label = styled(T6)({ overflowWrap: 'anywhere' })
const Action = styled(Icon)(({ theme }) => ({ color: theme.color.neutral[500], fontSize: '1rem' }))

interface ChapterViewEditItemProps extends Chapter {
  inEditMode: boolean
  /** It has just got its place in the list, which may be out of sight. */
  isWritten: boolean
  onRemoveItem: (id: string) => void
  onConfirmEdit: (chapter: Chapter) => void
  /**
   * The menu passes its toggle here, so with unsaved changes this asks before it closes.
   */
  closeTray: () => void
}

/** A chapter: leads there, and can be changed. */
export function ChapterViewEditItem({
  id,
  label,
  time: seconds,
  inEditMode,
  isWritten,
  onRemoveItem,
  onConfirmEdit,
  closeTray,
}: ChapterViewEditItemProps) {
  const { setChapterTime } = useChaptersMenu()
  const { time } = useSecondsToTime({ seconds })
  const { openModal } = useModal()
  // Joined with the chapter's label below, as in 'Edit: Sea', so that the buttons of different
  // rows can be told apart.
  const edit = useTranslate({ id: 'edit', defaultText: 'Edit' })
  const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })

  const row = useRef<HTMLLIElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: with another time it moves
  useEffect(() => {
    // 'nearest' scrolls no further than needed, and not at all where the row is in view already.
    if (isWritten) row.current!.scrollIntoView({ block: 'nearest' })
  }, [isWritten, seconds])

  const jump = (event: MouseEvent) => {
    if (isRepeatedClick(event)) return // the first one has opened the tray
    // The film jumps first, even if closing the tray then leads to a question about changes.
    setChapterTime(seconds)
    closeTray()
  }
  // The dialog gets the time as text, 90 seconds as '00:01:30'. The `id` goes along so that
  // confirming changes this chapter and doesn't add another.
  const openDialog = () =>
    openModal(
      ModalTypes.addChapterItem,
      { title: <Translate id="edit_chapter" />, width: '400px' },
      { id, currentLabel: label, currentTime: time, onConfirm: onConfirmEdit },
    )
  // Confirming takes the chapter out of the edited list only; the server has it until the changes
  // are saved.
  const askToRemove = () =>
    openModal(
      ModalTypes.confirmAction,
      {},
      { message: <Translate id="remove_chapter" />, confirmAction: () => onRemoveItem(id) },
    )
  return (
    <Row ref={row}>
      <Jump type="button" onClick={jump}>
        <Time>{time}</Time>
        <Label>{label}</Label>
      </Jump>
      {inEditMode && (
        <>
          <Action icon={faPen} size={2} label={`${edit}: ${label}`} onClick={openDialog} />
          <Action icon={faTrash} size={2} label={`${remove}: ${label}`} onClick={askToRemove} />
        </>
      )}
    </Row>
  )
}
