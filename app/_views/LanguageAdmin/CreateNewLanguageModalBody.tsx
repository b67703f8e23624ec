import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { type FormEvent, useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { refusalOf } from '~/graphql/client/failurePhrase'
import { useCreateNewLanguage } from '~/graphql/hooks/settings/mutations/useCreateNewLanguage'

const existsAlready = new PhraseError('language_already_exists_warning', 'This language exists already.')

interface CreateNewLanguageModalBodyProps extends ModalBodyProps {
  /** Reads the languages anew. */
  onSave: () => Promise<unknown>
}

export default function CreateNewLanguageModalBody({ onSave, closeModal }: CreateNewLanguageModalBodyProps) {
  const [language, setLanguage] = useState({ name: '', code: '', region: '' })
  const { createNewLanguage } = useCreateNewLanguage()
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })
  const { enqueueSnackbar } = useSnackbar()
  const fieldFor = (name: keyof typeof language, label: string) => (
    <Input
      required
      autoFocus={name === 'name'}
      label={label}
      value={language[name]}
      onChange={({ target }) => setLanguage((before) => ({ ...before, [name]: target.value }))}
    />
  )
  const save = async () => {
    const { error } = await createNewLanguage(language)
    if (error && !refusalOf(error).length) throw error
    onSave().catch(() => {}) // the page tells of it
    if (error) throw existsAlready // to a colleague, or after an answer that was lost
    enqueueSnackbar(<Translate id="created_new_language" />)
  }
  const submit = (event: FormEvent) => {
    event.preventDefault()
    run(save)
  }
  return (
    <BodyColumn as="form" onSubmit={submit}>
      {fieldFor('name', 'Language name')}
      {fieldFor('code', 'Language code')}
      {fieldFor('region', 'Language region')}
      <ModalButtons error={error}>
        <Button
          width="fit-content"
          text={<Translate id="save" />}
          loading={running}
          disabled={!Object.values(language).every(Boolean)}
        />
        <Button secondary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
      </ModalButtons>
    </BodyColumn>
  )
}
