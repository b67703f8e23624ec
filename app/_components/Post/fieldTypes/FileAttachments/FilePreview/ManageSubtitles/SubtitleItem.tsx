import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Icon } from 'kits/icons/iconIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef, useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useDeleteSubtitle } from '~/graphql/hooks/attachments/mutation/useDeleteSubtitle'
import { nameOf } from '~/graphql/hooks/attachments/subtitleLabels'
import { LabelField } from './LabelField'

const Row = styled('li')({ display: 'flex', alignItems: 'center', minHeight: '2.5rem' })
const Name = styled(T6)({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })
const Action = styled(Icon)(({ theme }) => ({ color: theme.color.neutral[500], fontSize: '1rem' }))

interface SubtitleItemProps {
  attachmentId: number
  /** The track, as the server names it. */
  subtitle: string
  /** The file that players show for a label in small letters; empty where there is none. */
  getProvisionedVersion: (label: string) => string
  /** The member goes on here once the field of a label is gone. */
  isNext: boolean
  onNext: (name: string) => void
}

/** A subtitle track of a film. */
export function SubtitleItem({ attachmentId, subtitle, getProvisionedVersion, isNext, onNext }: SubtitleItemProps) {
  const name = nameOf(subtitle)
  const file = getProvisionedVersion(name.toLowerCase())
  const [isEdited, setEdited] = useState(false)
  const { deleteSubtitle, loading: isDeleting } = useDeleteSubtitle({ attachmentId, subtitleTrack: subtitle })
  const { openModal } = useModal()
  const download = useTranslate({ id: 'download_file', defaultText: 'Download file' })
  const edit = useTranslate({ id: 'edit', defaultText: 'Edit' })
  const remove = useTranslate({ id: 'delete', defaultText: 'Delete' })

  const pencil = useRef<HTMLElement>(null)
  useEffect(() => {
    if (isNext && !isEdited && document.activeElement === document.body) pencil.current?.focus()
  }, [isNext, isEdited])

  const startEdit = () => {
    onNext(name)
    setEdited(true)
  }
  const askToDelete = () =>
    openModal(
      ModalTypes.confirmAction,
      {},
      {
        message: (
          <Translate
            id="delete_subtitle_warning"
            defaultText="Are you sure you want to delete this subtitle track? This cannot be undone..."
          />
        ),
        confirmAction: deleteSubtitle,
      },
    )
  if (isEdited)
    return (
      <Row>
        <LabelField attachmentId={attachmentId} subtitle={subtitle} onNext={onNext} onClose={() => setEdited(false)} />
      </Row>
    )
  return (
    <Row>
      <Name>{name}</Name>
      {file && <Action icon={faDownload} label={`${download}: ${name}`} onClick={() => openExternal(file)} />}
      <Action ref={pencil} icon={faPencil} label={`${edit}: ${name}`} onClick={startEdit} />
      <Action
        icon={isDeleting ? faCircleNotch : faTrash}
        spin={isDeleting}
        label={`${remove}: ${name}`}
        aria-busy={isDeleting || undefined}
        onClick={askToDelete}
      />
    </Row>
  )
}
