/*
 * Lists the standard forms in a modal, each with a button that leads on to creating a new form
 * from it. The forms come from the caller; isStandard compares them with a fixed table of names
 * and types, and one row is drawn for each name that is left. A row opens the next modal with the
 * id of its form and the means to close this one.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { uniqBy } from 'es-toolkit/array'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { Row, styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { IconButton } from '~/_components/Buttons/IconButton'
import { PaddedBodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { ListedForm } from '~/graphql/hooks/forms/formsHooksIndex'
import type { FormType } from '~/types/FormType'
import { getFormIcon } from './formTypeIconMap'

/** The standard forms, by name: one for each kind of post. */
const defaultForms: Record<string, FormType> = {
  Discussion: 'discussion',
  Task: 'task',
  'Help Desk': 'help_desk',
  Video: 'video',
  Events: 'event',
  'Non RSVP Events': 'event_vo',
  Training: 'training',
  Policy: 'policy',
}
type OfferedForm = Pick<ListedForm, 'id' | 'name' | 'type'>

/**
 * Name and type have to agree: a form called "Task" of type task passes, while one called "Task"
 * of type video doesn't. A form without a name is turned away before the table is asked.
 */
const isStandard = ({ name, type }: OfferedForm) => !!name && ownValue(defaultForms, name) === type

const Text = styled(T6)({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })

interface FormTypeItemProps {
  form: OfferedForm
  closeTemplateModal: () => void
}

/**
 * The click itself doesn't close this list: closeTemplateModal travels along to the createForm
 * modal, which thus decides when the list goes.
 */
function FormTypeItem({ form: { id: formId, name, type }, closeTemplateModal }: FormTypeItemProps) {
  const { openModal } = useModal()
  const text = useTranslate({ id: 'create_form_with_type', extraProps: { type: name } })
  return (
    <Row>
      <Icon icon={getFormIcon(type)} />
      <Text as="div">{text}</Text>
      <IconButton
        tertiary
        rightIcon={faPlus}
        label={text}
        onClick={() => openModal(ModalTypes.createForm, { noPadding: true }, { formId, closeTemplateModal })}
      />
    </Row>
  )
}

interface SelectFormTypeModalBodyProps extends ModalBodyProps {
  forms: OfferedForm[]
}

/** Offers the standard forms to start a new one from. */
export function SelectFormTypeModalBody({ forms, closeModal, titleId }: SelectFormTypeModalBodyProps) {
  // For forms that share a name uniqBy keeps the first, so the order of the given forms decides
  // which id a new form starts from.
  return (
    <PaddedBodyColumn>
      <T4 as="h2" id={titleId}>
        <Translate id="create_new_form" />
      </T4>
      <T6 as="div">
        <Translate id="create_form_choose_type_blurb" />
      </T6>
      {uniqBy(forms.filter(isStandard), ({ name }) => name).map((form) => (
        <FormTypeItem key={form.id} form={form} closeTemplateModal={closeModal} />
      ))}
    </PaddedBodyColumn>
  )
}
export default SelectFormTypeModalBody
