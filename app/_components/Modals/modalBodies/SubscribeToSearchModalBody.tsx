/*
 * A small form that asks for a name and hands it to confirmAction. The button and the place for
 * the error are drawn only once something is entered. Submitting goes through useAction, which
 * holds the running state and the error and is given closeModal, so a refused name stays in the
 * field to be changed.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { type SyntheticEvent, useState } from 'react'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'

/**
 * Also serves as the field's accessible name, as it has no visible label.
 */
const placeholder = 'Enter name for saved search'

export interface SubscribeToSearchModalBodyProps extends ModalBodyProps {
  /** The dialog closes once this has succeeded, and stays with the reason and the name when it rejects. */
  confirmAction: (name: string) => Promise<unknown>
}

/** Asks how a search is to be called that a member follows. */
export function SubscribeToSearchModalBody({ confirmAction, closeModal }: SubscribeToSearchModalBodyProps) {
  const [name, setName] = useState('')
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })
  const submit = (event: SyntheticEvent) => {
    event.preventDefault()
    // Enter can submit the form even while no button is drawn, so an empty name has to be stopped
    // here as well. Only '' is refused; blanks pass as they are.
    if (name) run(() => confirmAction(name))
  }
  return (
    <Column as="form" gap={1} onSubmit={submit}>
      <Input
        autoFocus
        aria-label={placeholder}
        placeholder={placeholder}
        enterKeyHint="done"
        padded={false}
        value={name}
        onChange={({ target }) => setName(target.value)}
      />
      {name && (
        <ModalButtons error={error}>
          <Button width="fit-content" text={<Translate id="save" />} loading={running} />
        </ModalButtons>
      )}
    </Column>
  )
}
export default SubscribeToSearchModalBody
