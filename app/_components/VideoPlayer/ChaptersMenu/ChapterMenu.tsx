import { keyframes } from '@emotion/react'
import { Loader } from 'kits/loaders/Loader'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { type KeyboardEvent, useId, useRef, useState } from 'react'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { useSecondsToTime } from '~/_helpers/time/useSecondsToTime'
import { Translate } from '~/_translate/Translate'
import type { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import type { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { useChaptersMenu } from '../ChaptersMenuContext'
import { ChapterViewEditItem } from './ChapterViewEditItem'
import { HideShowButton } from './HideShowButton'
import { TrayHeader } from './TrayHeader'
import { useChapterList } from './useChapterList'

/** Beside the toggle it leaves the film and the browser's controls to the pointer. */
const Tray = styled('div')({
  position: 'absolute',
  inset: '0 0 0 auto',
  zIndex: 1,
  display: 'flex',
  alignItems: 'center',
  maxWidth: '100%',
  pointerEvents: 'none',
  '& > *': { pointerEvents: 'auto' },
})
const slideIn = keyframes({ from: { transform: 'translateX(2rem)', opacity: 0 } })
const Panel = styled('section')(({ theme: { color, shadow } }) => ({
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  width: '12.5rem',
  height: '100%',
  borderRadius: 6,
  background: color.white,
  color: color.neutral[600],
  boxShadow: shadow.big,
  animation: `${slideIn} 200ms`,
}))
const List = styled('ul')({
  flex: 1,
  minHeight: 0,
  overflowY: 'auto',
  margin: 0,
  padding: '0.25rem',
  listStyle: 'none',
})
const Notice = styled('div')({ padding: '0.5rem' })

export interface ChapterMenuProps {
  attachmentId: number
  useVideoChaptersHook: typeof useVideoChapters
  useUpdateVideoChaptersHook: typeof useUpdateVideoChapters
  userCanEdit?: boolean
  /** Without chapters there is no tray. */
  hideChaptersOnEmpty?: boolean
}

/** The chapters of a film. Stands in the positioned box around the player, within its `ChaptersMenuContextProvider`. */
export function ChapterMenu({
  attachmentId,
  useVideoChaptersHook,
  useUpdateVideoChaptersHook,
  userCanEdit = false,
  hideChaptersOnEmpty = false,
}: ChapterMenuProps) {
  const { data, loading, error, refetch } = useVideoChaptersHook({ attachmentId })
  const { updateVideoChapters, loading: isSaving } = useUpdateVideoChaptersHook({ attachmentId })
  const { chapters, isChanged, add, replace, remove, revert, save } = useChapterList(data)
  const { getCurrentTime } = useChaptersMenu()
  const { getTime } = useSecondsToTime({ seconds: 0 })
  const { openModal } = useModal()
  const { tellFailure, takeBackFailure } = useFailureToast(`chapters-${attachmentId}`)
  const [isOpen, setOpen] = useState(false)
  const [mode, setMode] = useState<'view' | 'starting' | 'edit'>('view')
  const toggleButton = useRef<HTMLElement>(null)
  const panel = useRef<HTMLElement>(null)
  const titleId = useId()

  const inEditMode = mode === 'edit' || isChanged

  /** Others may have changed the chapters since they were read, and a save replaces them all. */
  const startEditing = async () => {
    takeBackFailure()
    setMode('starting')
    try {
      await refetch()
      setMode((now) => (now === 'starting' ? 'edit' : now))
    } catch (failure) {
      setMode('view')
      tellFailure(failure)
    }
  }
  const saveAll = async () => {
    if (isSaving) return
    takeBackFailure()
    try {
      await save((chapters) => updateVideoChapters({ chapters, type: data?.type ?? undefined }))
      setMode('view')
    } catch (failure) {
      tellFailure(failure)
    }
  }

  const switchTray = () => {
    if (panel.current?.contains(document.activeElement)) toggleButton.current?.focus()
    setOpen((before) => !before)
    setMode('view')
  }
  const askAboutChanges = () =>
    openModal(
      ModalTypes.confirmAction,
      {},
      {
        message: <Translate id="save_changes_before_closing" />,
        confirmButtonText: <Translate id="save_changes" />,
        confirmAction: () => void saveAll(), // the tray shows how it goes
        cancelButtonText: <Translate id="revert_changes" />,
        cancelAction() {
          revert()
          switchTray()
        },
      },
    )
  /** While they are saved, changes keep nobody here. */
  const mustAsk = isChanged && !isSaving
  const toggle = () => (isOpen && mustAsk ? askAboutChanges() : switchTray())

  const openAddDialog = () =>
    openModal(
      ModalTypes.addChapterItem,
      { title: <Translate id="add_new_chapter" />, width: '400px' },
      { currentTime: getTime({ seconds: getCurrentTime() ?? 0 }), onConfirm: add },
    )
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !isOpen) return
    event.stopPropagation() // a dialog around stays
    toggle()
  }

  if (hideChaptersOnEmpty && !chapters.length && !inEditMode) return null
  return (
    <Tray onKeyDown={handleKeyDown}>
      <HideShowButton ref={toggleButton} open={isOpen} onClick={toggle} />
      {isOpen && (
        <Panel ref={panel} aria-labelledby={titleId}>
          <TrayHeader
            titleId={titleId}
            inEditMode={inEditMode}
            isStarting={mode === 'starting'}
            isSaving={isSaving}
            onEdit={userCanEdit ? startEditing : undefined}
            onAdd={openAddDialog}
            onSave={saveAll}
            onCancel={() => (mustAsk ? askAboutChanges() : setMode('view'))}
          />
          <HorizontalLine styles={{ margin: 0 }} />
          {chapters.length > 0 ? (
            <List>
              {chapters.map((chapter) => (
                <ChapterViewEditItem
                  key={chapter.id}
                  {...chapter}
                  inEditMode={inEditMode}
                  onRemoveItem={remove}
                  onConfirmEdit={replace}
                  closeTray={toggle}
                />
              ))}
            </List>
          ) : (
            <Notice>
              {loading ? (
                <Loader size={40} isRelative />
              ) : error ? (
                <ReadFailure error={error} onRetry={() => refetch().catch(() => {})} />
              ) : (
                <T6>
                  <Translate id="no_chapters" defaultText="There are no chapters added for this video" />
                </T6>
              )}
            </Notice>
          )}
        </Panel>
      )}
      {isChanged && <UnsavedWorkGuard when={() => true} />}
    </Tray>
  )
}
