/*
 * Asks for a name and a description and has a template made from the form field with the given id.
 * Both inputs write into one state object through a shared handler, and submitting sends that
 * object as it is. The button and the error text follow the state of the same action.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { type ChangeEvent, type SubmitEvent, useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useCreateFormFieldTemplateFromField } from '~/graphql/hooks/forms/formsHooksIndex'

interface CreateFormFieldTemplateModalBodyProps extends ModalBodyProps {
  /**
   * The id under which the field is stored, so the field has to be saved before this dialog can be
   * used.
   */
  formFieldId: number
}

/** Makes a template of a stored field, from which fields of other forms can start. */
export function CreateFormFieldTemplateModalBody({ formFieldId, closeModal }: CreateFormFieldTemplateModalBodyProps) {
  const { crateFormFieldTemplateFromField } = useCreateFormFieldTemplateFromField({ formFieldId })
  const { enqueueSnackbar } = useSnackbar()
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })
  const [texts, setTexts] = useState({ name: '', description: '' })
  // The name of the input is the key that is written, so it has to match a key of `texts`: typing
  // in the input named `description` leaves `name` as it was. A renamed input would fill a key
  // that its own value isn't read from.
  const write = ({ target }: ChangeEvent<HTMLInputElement>) => setTexts({ ...texts, [target.name]: target.value })

  const create = (event: SubmitEvent) => {
    // Keeps the browser from sending the form itself and loading the page anew.
    event.preventDefault()
    run(async () => {
      // The message below comes only after this has succeeded; a rejection goes to `run`.
      await crateFormFieldTemplateFromField(texts)
      enqueueSnackbar(<Translate id="field_template_created" defaultText="Form field template successfully created" />)
    })
  }
  return (
    <BodyColumn as="form" onSubmit={create}>
      <Input
        autoFocus
        name="name"
        label={<Translate id="template_name" defaultText="Template name (identifier)" />}
        value={texts.name}
        onChange={write}
      />
      <Input
        name="description"
        label={<Translate id="template_description" defaultText="Template description" />}
        value={texts.description}
        onChange={write}
      />
      <ModalButtons error={error}>
        <Button
          width="fit-content"
          text={<Translate id="create_field_template" defaultText="Create form field template" />}
          loading={running}
        />
      </ModalButtons>
    </BodyColumn>
  )
}
