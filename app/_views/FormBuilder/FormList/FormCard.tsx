/*
 * Shows one form of the list as a card with its icon, name, id, type and description, and with
 * buttons that open the dialogs to edit, copy or delete it. The dialogs get the form's id and do
 * the work. For an edit, `ConfirmFormEdit` is drawn inside the question and may lead on to the
 * editor by itself. A form of type `profile` has the edit button alone.
 */
import { faCopy } from '@fortawesome/free-solid-svg-icons/faCopy'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faTrashCan } from '@fortawesome/free-solid-svg-icons/faTrashCan'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { useFocusNear } from 'kits/react-tools/useFocusNear'
import { styled, T4, T7 } from 'kits/settings-theme/themeIndex'
import { useRef } from 'react'
import { generatePath, useNavigate } from 'react-router'
import { IconButton } from '~/_components/Buttons/IconButton'
import { Card } from '~/_components/FormElements/Card'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { type Phrase, useTranslate } from '~/_translate/useTranslate'
import type { ListedForm } from '~/graphql/hooks/forms/formsHooksIndex'
import { routes } from '~/navigation/routes'
import { ConfirmFormEdit } from './ConfirmFormEdit'
import { getFormIcon } from './formTypeIconMap'

/**
 * The icon spans both rows, and the description runs beneath the heading and the buttons.
 * `minmax(0, 1fr)` lets the middle column become narrower than its content; together with
 * `overflowWrap` a long name without spaces breaks instead of pushing the buttons out. The area
 * names must match those of the parts below.
 */
const Frame = styled(Card)({
  display: 'grid',
  gridTemplate: '"icon heading actions" "icon about about" / auto minmax(0, 1fr) auto',
  gap: '0 0.5rem',
  overflowWrap: 'anywhere',
})
const FormIcon = styled(Icon)({ gridArea: 'icon' })
const Heading = styled('div')({ gridArea: 'heading' })
const Facts = styled(T7)(({ theme }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  columnGap: '1rem',
  color: theme.color.neutral[500],
}))
const Actions = styled('div')({ gridArea: 'actions', display: 'flex', gap: '0.5rem' })
const About = styled('div')({ gridArea: 'about', marginTop: '0.25rem' })

interface FormActionProps extends Phrase {
  icon: IconDefinition
  secondary?: boolean
  onClick: () => void
}

/**
 * What remains of the props is the phrase for the label. For a form called Task the edit button
 * reads "Edit: Task", which tells it apart from the same button on other cards. A button is
 * tertiary unless it is marked as secondary.
 */
function FormAction({ secondary, icon, onClick, ...phrase }: FormActionProps) {
  const label = useTranslate(phrase)
  return <IconButton secondary={secondary} tertiary={!secondary} rightIcon={icon} label={label} onClick={onClick} />
}

export function FormCard({ form: { id: formId, name, type, description } }: { form: ListedForm }) {
  const card = useRef<HTMLDivElement>(null)
  useFocusNear(card)
  const { openModal } = useModal()
  const navigate = useNavigate()
  const edit = () => {
    // Merely a head start, so a failed download is dropped here. Without the `catch` it would
    // surface as an unhandled rejection.
    import('..').catch(() => {}) // the builder comes while the question is read
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="form_edit_question" defaultText="Form edit" /> },
      {
        details: <ConfirmFormEdit formId={formId} />,
        // Leads to the same path that `ConfirmFormEdit` takes by itself when there is nothing to
        // ask.
        confirmAction: () => navigate(generatePath(routes.editForm, { formId: `${formId}` })),
      },
    )
  }
  // Just the id goes along, so the dialog reads the form for itself instead of relying on the
  // entry in the list.
  const copy = () => openModal(ModalTypes.createForm, { noPadding: true }, { formId })
  const remove = () =>
    openModal(
      ModalTypes.deleteForm,
      { title: <Translate id="delete_form_question" defaultText="Delete Form" /> },
      { formId },
    )
  // Shared by the three buttons. The name of a form may be null, in which case the label gets an
  // empty string.
  const named = { extraProps: { name: name ?? '' } }
  // The label names the whole group for screen readers, and the tests find a card by it too.
  return (
    <Frame ref={card} role="group" aria-label={name ?? ''}>
      <FormIcon icon={getFormIcon(type)} />
      <Heading>
        <T4 as="h2">{name}</T4>
        <Facts as="div">
          <Translate id="form_number" defaultText="FormID: %{id}" extraProps={{ id: formId }} />
          {type && <Translate id="form_type_is" defaultText="Type: %{type}" extraProps={{ type }} />}
        </Facts>
      </Heading>
      <Actions>
        <FormAction id="edit_form" defaultText="Edit: %{name}" {...named} secondary icon={faPen} onClick={edit} />
        {type !== 'profile' && (
          <>
            <FormAction id="copy_form" defaultText="Copy: %{name}" {...named} icon={faCopy} onClick={copy} />
            <FormAction id="delete_form" defaultText="Delete: %{name}" {...named} icon={faTrashCan} onClick={remove} />
          </>
        )}
      </Actions>
      {description && (
        <About>
          <MessageHTMLContent textContent={description} />
        </About>
      )}
    </Frame>
  )
}
