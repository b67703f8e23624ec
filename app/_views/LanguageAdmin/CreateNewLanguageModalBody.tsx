import { useApolloClient } from '@apollo/client/react'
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
import { isLanguageMade, useCreateNewLanguage } from '~/graphql/hooks/settings/mutations/useCreateNewLanguage'
import { changeOnce } from '~/graphql/polyfill/changeOnce'

const existsAlready = new PhraseError('language_already_exists_warning', 'This language exists already.')

interface CreateNewLanguageModalBodyProps extends ModalBodyProps {
  /** Reads the languages anew. */
  onSave: () => Promise<unknown>
}

export default function CreateNewLanguageModalBody({ onSave, closeModal }: CreateNewLanguageModalBodyProps) {
  const [language, setLanguage] = useState({ name: '', code: '', region: '' })
  const { createNewLanguage } = useCreateNewLanguage()
  const client = useApolloClient()
  const { run, running, error, forgetError } = useAction({ failure: 'here', close: closeModal })
  const { enqueueSnackbar } = useSnackbar()
  const fieldFor = (name: keyof typeof language, label: string) => (
    <Input
      required
      autoFocus={name === 'name'}
      label={label}
      value={language[name]}
      onChange={({ target }) => {
        forgetError()
        setLanguage((before) => ({ ...before, [name]: target.value }))
      }}
    />
  )
  const save = async () => {
    const showNew = () => void onSave().catch(() => {}) // the page tells of it
    const send = async () => {
      const { error } = await createNewLanguage(language)
      if (error) throw error
    }
    const isMade = () => isLanguageMade(client, language)
    const finish = () => {
      showNew()
      enqueueSnackbar(<Translate id="created_new_language" />)
    }
    try {
      await changeOnce(client, `language ${JSON.stringify(language)}`, send, isMade, finish)
    } catch (failure) {
      if (!refusalOf(failure).length) throw failure
      showNew()
      throw existsAlready // a colleague has made it
    }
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
