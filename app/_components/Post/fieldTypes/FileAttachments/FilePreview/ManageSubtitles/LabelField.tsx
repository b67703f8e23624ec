import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Input } from 'kits/form-controls/Input'
import { Icon } from 'kits/icons/iconIndex'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { useUpdateSubtitleLabel } from '~/graphql/hooks/attachments/mutation/useUpdateSubtitleLabel'
import { cleanLabel, nameOf, readLabel } from '~/graphql/hooks/attachments/subtitleLabels'

interface LabelFieldProps {
  attachmentId: number
  subtitle: string
  /** Tells by which name the member finds the track once the field is gone: a renamed one is replaced before its save ends. */
  onNext: (name: string) => void
  onClose: () => void
}

/** Takes another label for a track. What can't stand in one goes as soon as typing pauses. */
export function LabelField({ attachmentId, subtitle, onNext, onClose }: LabelFieldProps) {
  const [label] = useState(readLabel(subtitle) ?? '')
  const [text, setText] = useState(label)
  const clean = useDebounce(() => setText(cleanLabel), 300)
  const { updateSubtitleLabel, loading } = useUpdateSubtitleLabel({ attachmentId, subtitleTrack: subtitle })
  const { tellFailure, takeBackFailure } = useFailureToast(`subtitle-label-${attachmentId}`)
  const caption = useTranslate({ id: 'label', defaultText: 'Label' })
  const saveLabel = useTranslate({ id: 'save', defaultText: 'Save' })
  const cancel = useTranslate({ id: 'cancel', defaultText: 'Cancel' })

  const save = async () => {
    if (loading) return
    const next = cleanLabel(text)
    if (!next || text === label) return onClose()
    takeBackFailure()
    onNext(next)
    try {
      await updateSubtitleLabel({ label: next })
      onClose()
    } catch (failure) {
      onNext(nameOf(subtitle))
      tellFailure(failure)
    }
  }
  return (
    <>
      <Input
        autoFocus
        aria-label={caption}
        value={text}
        readOnly={loading} // it goes with the answer
        onChange={({ target }) => {
          setText(target.value)
          clean()
        }}
        onKeyDown={(event) => {
          if (event.key === 'Enter') void save()
          else if (event.key === 'Escape') onClose()
          else return
          event.preventDefault() // neither is for the form or the dialog around
          event.stopPropagation()
        }}
      />
      <Icon
        icon={loading ? faCircleNotch : faFloppyDisk}
        spin={loading}
        label={saveLabel}
        aria-busy={loading || undefined}
        onClick={save}
      />
      <Icon icon={faXmark} label={cancel} onClick={onClose} />
    </>
  )
}
