/*
 * Renders the toggle and the sliding tray that lists a film's chapters, for viewing or for
 * editing. `useChapterEditing` holds the chapters and the state of the edit; the tray adds whether
 * it is open, and passes the edit's actions to the header, the rows and the dialogs. The toggle,
 * Escape and a jump to a chapter all go through `toggle`, which asks first where closing would
 * leave changes unsaved. `UnsavedChapters` is rendered outside the panel, so it guards changes
 * whether the tray is open or not.
 */
import { keyframes } from '@emotion/react'
import { Loader } from 'kits/loaders/Loader'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type KeyboardEvent, useId, useRef, useState } from 'react'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { useSecondsToTime } from '~/_helpers/time/useSecondsToTime'
import { Translate } from '~/_translate/Translate'
import { useChaptersMenu } from '../ChaptersMenuContext'
import { ChapterViewEditItem } from './ChapterViewEditItem'
import { HideShowButton } from './HideShowButton'
import { TrayHeader } from './TrayHeader'
import { UnsavedChapters } from './UnsavedChapters'
import { useChapterEditing } from './useChapterEditing'
import type { ChapterSource } from './useChapterForm'

/** Beside the toggle it leaves the film and the browser's controls to the pointer. */
const Tray = styled('div')({
  position: 'absolute',
  inset: '0 0 0 auto',
  zIndex: 1,
  display: 'flex',
  alignItems: 'flex-start',
  pointerEvents: 'none',
  '& > *': { pointerEvents: 'auto' },
})
const slideIn = keyframes({ from: { transform: 'translateX(2rem)', opacity: 0 } })
const Panel = styled('section')(({ theme: { color, shadow } }) => ({
  display: 'flex',
  flex: 'none', // where a film is narrower than that, there is room beside it
  flexDirection: 'column',
  boxSizing: 'border-box',
  width: '12.5rem',
  height: '100%',
  borderRadius: 6,
  background: color.white,
  color: color.neutral[600],
  boxShadow: shadow.big,
  animation: `${slideIn} 200ms`,
  '@media (prefers-reduced-motion: reduce)': { animation: 'none' },
}))
/**
 * `minHeight: 0` lets the list get smaller than its rows, so a long one scrolls inside the panel
 * and the header stays in view.
 */
const List = styled('ul')({
  flex: 1,
  minHeight: 0,
  overflowY: 'auto',
  margin: 0,
  padding: '0.25rem',
  listStyle: 'none',
})
const Notice = styled('div')({ padding: '0.5rem' })

export interface ChapterMenuProps extends ChapterSource {
  userCanEdit?: boolean
  /** Without chapters there is no tray. */
  hideChaptersOnEmpty?: boolean
}

/** The chapters of a film. Stands in the positioned box around the player, within its `ChaptersMenuContextProvider`. */
export function ChapterMenu({ userCanEdit = false, hideChaptersOnEmpty = false, ...source }: ChapterMenuProps) {
  const editing = useChapterEditing(source)
  const { chapters, isChanged, inEditMode, isSaving, loading, error } = editing
  const { getCurrentTime } = useChaptersMenu()
  // The seconds given here don't matter, as only `getTime` is used.
  const { getTime } = useSecondsToTime({ seconds: 0 })
  const { openModal } = useModal()
  const [isOpen, setOpen] = useState(false)
  const toggleButton = useRef<HTMLElement>(null)
  const panel = useRef<HTMLElement>(null)
  // Ties the panel to the heading in its header. An id of its own for each instance keeps several
  // players on a page apart.
  const titleId = useId()

  // Opens or closes without asking. The focus is looked at before the state changes, because
  // closing removes the panel and whatever has the focus in it. Focus that is elsewhere on the
  // page is left there.
  const switchTray = () => {
    if (panel.current?.contains(document.activeElement)) toggleButton.current?.focus()
    setOpen((before) => !before)
    editing.endEditing()
  }
  // Saving leaves the tray open. Discarding closes it, also where the question came from the
  // header's cancel button.
  const askAboutChanges = () =>
    openModal(
      ModalTypes.confirmAction,
      {},
      {
        message: <Translate id="save_changes_before_closing" />,
        confirmButtonText: <Translate id="save_changes" />,
        confirmAction: () => void editing.saveAll(), // the tray shows how it goes
        cancelButtonText: <Translate id="revert_changes" />,
        // `switchTray` flips the state, so it counts on the tray being open when the question is
        // answered.
        cancelAction() {
          editing.revert()
          switchTray()
        },
      },
    )
  /** While they are saved, changes keep nobody here. */
  const mustAsk = isChanged && !isSaving
  // Only closing can ask; opening goes straight through.
  const toggle = () => (isOpen && mustAsk ? askAboutChanges() : switchTray())

  // Suggests the place where the film is now, as formatted text, or the start where the player
  // gives no time.
  const openAddDialog = () =>
    openModal(
      ModalTypes.addChapterItem,
      { title: <Translate id="add_new_chapter" />, width: '400px' },
      { currentTime: getTime({ seconds: getCurrentTime() ?? 0 }), onConfirm: editing.write },
    )
  // While the tray is closed, Escape is passed on untouched to whatever is around it.
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !isOpen) return
    event.stopPropagation() // a dialog around stays
    toggle()
  }

  // Who has just removed the last chapter is still in edit mode and keeps the tray, as that
  // removal has yet to be saved.
  if (hideChaptersOnEmpty && !chapters.length && !inEditMode) return null
  return (
    <Tray onKeyDown={handleKeyDown}>
      <HideShowButton ref={toggleButton} open={isOpen} onClick={toggle} />
      {isOpen && (
        <Panel ref={panel} aria-labelledby={titleId}>
          <TrayHeader
            titleId={titleId}
            inEditMode={inEditMode}
            isStarting={editing.isStarting}
            isSaving={isSaving}
            onEdit={userCanEdit ? editing.startEditing : undefined}
            onAdd={openAddDialog}
            onSave={editing.saveAll}
            onCancel={mustAsk ? askAboutChanges : editing.endEditing}
          />
          <HorizontalLine styles={{ margin: 0 }} />
          {chapters.length > 0 ? (
            <List>
              {chapters.map((chapter) => (
                <ChapterViewEditItem
                  key={chapter.id}
                  {...chapter}
                  inEditMode={inEditMode}
                  isWritten={chapter.id === editing.writtenId}
                  onRemoveItem={editing.remove}
                  onConfirmEdit={editing.write}
                  closeTray={toggle}
                />
              ))}
            </List>
          ) : (
            <Notice>
              {loading ? (
                <Loader size={40} isRelative />
              ) : error ? (
                <ReadFailure error={error} onRetry={editing.readAgain} />
              ) : (
                <T6>
                  <Translate id="no_chapters" defaultText="There are no chapters added for this video" />
                </T6>
              )}
            </Notice>
          )}
        </Panel>
      )}
      {/* who has gone back to how it was may still have to undo what is being saved */}
      {(isChanged || isSaving) && <UnsavedChapters save={editing.saveAll} />}
    </Tray>
  )
}
