/*
 * Renders the heading of the tray and the buttons that fit its mode: add, save and cancel while
 * editing, otherwise the one that starts an edit. It holds no state; the mode and what is running
 * come in as props, and clicks go out through the callbacks. When the mode changes, one group of
 * buttons replaces the other and the focus passes to the header.
 */
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, type RefObject, useRef } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

const Row = styled('header')({ display: 'flex', alignItems: 'center', minHeight: '2.5rem' })
const Title = styled(T4)({ flex: 1, minWidth: 0, paddingLeft: '0.5rem' })

const Action = styled(Icon)({ fontSize: '1rem' })

/** Goes when the mode changes, and its focus to the header. */
function Buttons({ header, children }: { header: RefObject<HTMLElement | null>; children: ReactNode }) {
  // Relies on the different keys that the two groups have below. With the same key React would
  // keep this element when the mode changes, and no focus would be passed on.
  return <div ref={usePassedFocus<HTMLDivElement>(header)}>{children}</div>
}

/**
 * `titleId` becomes the id of the heading, by which the panel around is labelled.
 */
interface TrayHeaderProps {
  titleId: string
  inEditMode: boolean
  /** The server is being asked for what is to be edited. */
  isStarting: boolean
  isSaving: boolean
  /** Without it nobody edits here. */
  onEdit?: () => void
  onAdd: () => void
  onSave: () => void
  onCancel: () => void
}

export function TrayHeader({
  titleId,
  inEditMode,
  isStarting,
  isSaving,
  onEdit,
  onAdd,
  onSave,
  onCancel,
}: TrayHeaderProps) {
  const header = useRef<HTMLElement>(null)
  const edit = useTranslate({ id: 'edit_chapters', defaultText: 'Edit chapters' })
  const add = useTranslate({ id: 'add_new_chapter' })
  const save = useTranslate({ id: 'save_changes' })
  const cancel = useTranslate({ id: 'cancel', defaultText: 'Cancel' })
  // A running button shows a spinner and is marked busy, but isn't disabled. A second click still
  // calls `onClick`, which has to cope with that.
  const action = (icon: typeof faPen, label: string, onClick: () => void, isRunning = false) => (
    <Action
      icon={isRunning ? faCircleNotch : icon}
      spin={isRunning}
      size={2}
      label={label}
      aria-busy={isRunning || undefined}
      onClick={onClick}
    />
  )
  // `tabIndex={-1}` lets the header take the focus from code without becoming a stop for the Tab
  // key.
  return (
    <Row ref={header} tabIndex={-1}>
      <Title as="h3" id={titleId}>
        <Translate id="chapters" defaultText="Chapters" />
      </Title>
      {inEditMode ? (
        <Buttons key="edit" header={header}>
          {action(faPlus, add, onAdd)}
          {action(faFloppyDisk, save, onSave, isSaving)}
          {action(faXmark, cancel, onCancel)}
        </Buttons>
      ) : (
        onEdit && (
          <Buttons key="view" header={header}>
            {action(faPen, edit, onEdit, isStarting)}
          </Buttons>
        )
      )}
    </Row>
  )
}
