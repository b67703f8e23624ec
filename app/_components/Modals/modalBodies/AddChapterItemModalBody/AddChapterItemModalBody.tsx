/*
 * Keeps the label and the timestamp as typed and reads the seconds from the text anew on each
 * render. The form is complete when the label isn't empty and the timestamp can be read; only then
 * is there a button to confirm. Submitting hands the chapter to `onConfirm` and closes the dialog
 * at once, without waiting for anything.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { ClearableInput } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { type SyntheticEvent, useState } from 'react'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { readTimestamp } from './readTimestamp'

interface AddChapterItemModalBodyProps extends ModalBodyProps {
  /** Of the chapter that is changed; a new one gets its own. */
  id?: string
  currentLabel?: string
  /** As "01:02:05". */
  currentTime?: string
  /** `time` is in seconds. */
  onConfirm: (chapter: { id: string; label: string; time: number }) => void
}

/** Asks for the name and the position of a chapter. */
export function AddChapterItemModalBody({
  id,
  currentLabel = '',
  currentTime = '',
  onConfirm,
  closeModal,
}: AddChapterItemModalBodyProps) {
  // The props only give the starting values; a later change of them doesn't reach the fields.
  const [label, setLabel] = useState(currentLabel)
  const [timestamp, setTimestamp] = useState(currentTime)
  // Undefined means unreadable, while 0 is a valid position: "00:00:00" gives 0. Compare with
  // `undefined`, since a plain truth test would refuse the start.
  const time = readTimestamp(timestamp)
  const message = useTranslate({ id: 'chapter_time_invalid', defaultText: 'Only digits and colons' })
  const isComplete = label !== '' && time !== undefined
  const confirm = (event: SyntheticEvent) => {
    // Without this the browser would submit the form itself and load a page.
    event.preventDefault()
    // Also narrows `time` to a number for the call below.
    if (!isComplete) return
    // A chapter that exists keeps its id, by which the caller can tell a change from an addition.
    onConfirm({ id: id ?? crypto.randomUUID(), label, time })
    closeModal()
  }
  // An empty timestamp is unreadable too, but shows no error: the message waits until something is
  // typed.
  return (
    <Column as="form" onSubmit={confirm}>
      <ClearableInput
        autoFocus
        spellCheck
        label={<Translate id="label" defaultText="Label" />}
        value={label}
        onInputChange={setLabel}
      />
      <ClearableInput
        label={<Translate id="chapter_timestamp" defaultText="Timestamp (HH::MM::SS)" />}
        value={timestamp}
        validationError={timestamp && time === undefined ? { message } : null}
        onInputChange={setTimestamp}
      />
      <ModalButtons>{isComplete && <Button width="fit-content" text={<Translate id="confirm" />} />}</ModalButtons>
    </Column>
  )
}
