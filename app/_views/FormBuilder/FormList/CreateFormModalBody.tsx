/*
 * Asks for a name and copies a form under it. Both buttons go through `start`, which stops at a
 * reserved name and otherwise hands the work to `useAction`. `create` makes the copy and returns
 * its id, and `createAndEdit` goes on to the editor with that id. `running` holds which of the two
 * ways is under way, so the loader appears on the button that was used.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Checkbox, Input } from 'kits/form-controls/formControlsIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import { Column, T4 } from 'kits/settings-theme/themeIndex'
import { SavingToast, useAction } from 'kits/toasts/toastIndex'
import { type SubmitEvent, useState } from 'react'
import { generatePath, useNavigate } from 'react-router'
import { PaddedBodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { type FormDetails, useCopyForm, useForm } from '~/graphql/hooks/forms/formsHooksIndex'
import { isHiddenName, reservedName } from '~/graphql/hooks/forms/hiddenForms'
import { routes } from '~/navigation/routes'
import { PendingForm } from '../PendingForm'

/**
 * Its code is fetched when a preview is first drawn, which is not before the box in `Preview` is
 * ticked.
 */
const FormToCopy = lazyPart(() => import('./FormToCopy'), <Loader size={60} isRelative />)

function Preview({ form }: { form: FormDetails }) {
  const [isShown, setShown] = useState(false)
  return (
    <>
      <Checkbox
        inlineLabel
        label={
          <>
            <Translate id="enable_form_preview" /> {form.type && `(${form.type})`}
          </>
        }
        checked={isShown}
        onChange={(_, isOn) => setShown(isOn)}
      />
      {isShown && <FormToCopy form={form} />}
    </>
  )
}

/** The two buttons. */
type Way = 'create' | 'edit'

interface CreateFormModalBodyProps extends ModalBodyProps {
  /** The form that is copied. */
  formId: number
  /** Closes the dialog that has offered it. */
  closeTemplateModal?: () => void
  /** Names the copy after it, and shows it. */
  isCopy?: boolean
}

/** Makes a form: a copy of another one, under a name of its own. */
export function CreateFormModalBody({
  formId,
  closeTemplateModal,
  isCopy = true,
  closeModal,
  titleId,
}: CreateFormModalBodyProps) {
  const query = useForm({ formId, fetchPolicy: 'cache-and-network' }) // a colleague may have changed what is copied
  const form = query.data
  // Undefined means that nothing has been typed yet. A cleared field holds an empty string
  // instead, so the suggested name doesn't come back while the user is replacing it.
  const [typedName, setTypedName] = useState<string>()
  // A form called Task suggests "Task [Clone]". The suggestion appears once the form has been
  // read; before that, or with `isCopy` off, the name is empty.
  const name = typedName ?? (isCopy && form?.name ? `${form.name} [Clone]` : '')
  const { copyForm } = useCopyForm()
  // With 'here' a failure comes back as `refusal`, which is shown with the buttons, so the typed
  // name is still there for another try.
  const { run, running, error: refusal } = useAction<Way>({ failure: 'here', close: closeModal })
  const navigate = useNavigate()

  const start = (work: () => unknown, way: Way) => {
    // A reserved name ends here without a message, since the input already shows one as its
    // validation error.
    if (!isHiddenName(name)) run(work, way)
  }
  const create = async () => {
    // If the copy is refused this throws, so the dialog that offered the form stays open and no id
    // is returned.
    const { id } = await copyForm({ formId, name })
    closeTemplateModal?.()
    return id
  }
  // Runs on the form's submit, which comes from Enter in the name field or from the second button;
  // that button has no `onClick` of its own.
  const createAndEdit = (event: SubmitEvent) => {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault()
    // The path needs the id of the copy, not `formId`, so the copy has to be finished before the
    // navigation.
    start(async () => navigate(generatePath(routes.editForm, { formId: `${await create()}` })), 'edit')
  }

  return (
    <PaddedBodyColumn>
      {running && <SavingToast message={<Translate id="creating_form" />} />}
      <T4 as="h2" id={titleId}>
        <Translate id="create_new_form" />
      </T4>
      <Column as="form" gap={1} onSubmit={createAndEdit}>
        <Input
          autoFocus
          label={<Translate id="name" />}
          value={name}
          validationError={isHiddenName(name) ? reservedName : null}
          onChange={({ target }) => setTypedName(target.value)}
        />
        {/* As the last in the form they would lie over the focus ring of what follows it. */}
        <ModalButtons error={refusal} style={{ margin: 0, padding: 0 }}>
          <Button
            tertiary
            width="fit-content"
            text={<Translate id="quick_save_form" />}
            loading={running === 'create'}
            onClick={() => start(create, 'create')}
          />
          <Button width="fit-content" text={<Translate id="save_and_edit_form" />} loading={running === 'edit'} />
        </ModalButtons>
      </Column>
      {isCopy && (form ? <Preview form={form} /> : <PendingForm query={query} size={60} />)}
    </PaddedBodyColumn>
  )
}
export default CreateFormModalBody
