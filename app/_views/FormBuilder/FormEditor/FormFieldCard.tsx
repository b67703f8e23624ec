/*
 * Draws one field as a card: a head with its name and buttons, its choices and the required tick
 * in plain sight, and the remaining settings in a part that unfolds. The card itself keeps only
 * whether it is open; the settings get the field handed in, and removal is passed up to the
 * caller. Sorting reaches in from outside through two refs, one for the whole card and one for its
 * handle.
 */
import { faChevronDown } from '@fortawesome/free-solid-svg-icons/faChevronDown'
import { faChevronUp } from '@fortawesome/free-solid-svg-icons/faChevronUp'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Icon } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { FadeIn } from 'kits/settings-theme/FadeIn'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, type Ref, useId, useState } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import { useTranslate } from '~/_translate/useTranslate'
import { FormFieldType } from '~/types/FormFieldType'
import { type BuilderField, useShownForm } from '../FormBuilderContext'
import { CreateFieldTemplate } from './CreateFieldTemplate'
import { FormFieldCardOptions } from './FormFieldCardOptions'
import { FormFieldLabels, type FormFieldLabelsProps } from './FormFieldLabels'
import { FormFieldRequired } from './FormFieldRequired'
import { FormFieldSearchSettings } from './FormFieldSearchSettings'
import { FormFieldSecuritySettings } from './FormFieldSecuritySettings'
import { FormFieldValidationSettings } from './FormFieldValidationSettings'
import { FormFieldValues } from './FormFieldValues'

/**
 * dnd-kit sets the `data-dnd` attributes while a card is dragged; `data-fixed` is set below, for
 * the title.
 */
const Frame = styled(Card)(({ theme }) => ({
  transition: '200ms',
  transitionProperty: 'translate, opacity',
  '&[data-fixed]': { background: theme.color.neutral[50] },
  '&[data-dnd-placeholder]': { opacity: 0.3 },
  '&[data-dnd-dragging]': { boxShadow: theme.shadow.big },
}))
/**
 * The negative margin makes up for the padding of the handle: -0.5rem and 0.5rem cancel out at the
 * left, so the name lines up with the rest of the card while the area to grab reaches further.
 */
const Head = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  margin: '-0.5rem',
  '& .icon': { color: theme.color.neutral[500] },
}))
const Type = styled('span')(({ theme }) => ({ color: theme.color.neutral[500], fontWeight: 400 }))
const Handle = styled(T6)({
  flex: 1,
  minWidth: 0,
  padding: '0.625rem 0.5rem',
  borderRadius: 6,
  overflowWrap: 'anywhere',
  '[data-drag-handle]&': { cursor: 'grab', touchAction: 'manipulation' },
})
/**
 * Each group of settings draws its own line above itself, so one that renders nothing leaves no
 * stray line.
 */
const Details = styled(FadeIn)(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  animationDuration: '500ms',
  '& > *': { paddingTop: '1rem', borderTop: `1px solid ${theme.color.neutral[200]}` },
}))

/** Hides what can be done with the stored field only. It stays in its place: 40 cards hide theirs at the first key. */
const OfStored = ({ children }: { children: ReactNode }) => (
  <span hidden={useShownForm(({ isEdited }) => isEdited)}>{children}</span>
)

export interface FormFieldCardProps {
  field: BuilderField
  /**
   * The title needs this, as its label is stored with the form's options and not with a field.
   */
  onFieldLabelChange?: FormFieldLabelsProps['onChange']
  /**
   * Can be left out for the title, which has no button to remove it.
   */
  onRemove?: (field: { fieldId: BuilderField['id'] }) => void
  /** Whenever it changes, the card closes. */
  closedBy?: unknown
  /** On its way to another place: its details are out of the way, since an open card may fill the screen. */
  isMoved?: boolean
  /**
   * Goes to the outermost element, which is what moves when the card is sorted.
   */
  ref?: Ref<HTMLDivElement>
  /** The part by which the card is dragged. */
  handleRef?: Ref<HTMLElement>
}

/** One field with all that can be said of it; the title of posts has such a card, too. */
export function FormFieldCard({
  field,
  onFieldLabelChange,
  onRemove,
  closedBy,
  isMoved,
  ref,
  handleRef,
}: FormFieldCardProps) {
  const { id, name, type } = field
  // The title can't be dragged or removed and has no security settings. A field named "body" can
  // be dragged, but not removed.
  const isTitle = type === FormFieldType.title
  // Closed details aren't rendered, so what their components keep in state is lost on closing.
  // While the card is moved they are only hidden, and come back as they were.
  const [detailsOpen, setDetailsOpen] = useState(false)
  useOnChange(closedBy, () => setDetailsOpen(false))
  // Links the button to the part that it unfolds. That part's outer div is there even when closed,
  // so `aria-controls` has an element to point to.
  const detailsId = useId()
  const remove = useTranslate({ id: 'remove_name', defaultText: 'Remove %{name}', extraProps: { name } })
  const details = useTranslate({ id: 'details_of', defaultText: 'Details of %{name}', extraProps: { name } })
  // Other code relies on this frame: the template menu finds it by its id, and so does the removal
  // of a field, which then focuses a neighbouring card. For that it has a `tabIndex` of -1:
  // scripts can focus it, while the Tab key passes it by.
  return (
    <Frame ref={ref} id={`field-${id}`} role="group" aria-label={name} tabIndex={-1} data-fixed={isTitle || undefined}>
      <Head>
        <Handle ref={handleRef} data-drag-handle={isTitle ? undefined : ''}>
          {name} <Type>({type})</Type>
        </Handle>
        {typeof id === 'number' && (
          <OfStored>
            <CreateFieldTemplate field={{ id, name }} />
          </OfStored>
        )}
        {!isTitle && name !== 'body' && (
          <Icon icon={faTrash} label={remove} onClick={() => onRemove?.({ fieldId: id })} />
        )}
        <Icon
          icon={detailsOpen ? faChevronUp : faChevronDown}
          label={details}
          onClick={() => setDetailsOpen(!detailsOpen)}
          aria-expanded={detailsOpen}
          aria-controls={detailsId}
        />
      </Head>
      {ownValue(fieldsInBuilder, type)?.hasChoices && <FormFieldValues field={field} />}
      <FormFieldRequired field={field} />
      <div id={detailsId} hidden={!detailsOpen || isMoved}>
        {detailsOpen && (
          <Details>
            <FormFieldLabels field={field} onChange={onFieldLabelChange} />
            <FormFieldSearchSettings field={field} />
            {!isTitle && <FormFieldSecuritySettings field={field} />}
            <FormFieldCardOptions field={field} />
            <FormFieldValidationSettings field={field} />
          </Details>
        )}
      </div>
    </Frame>
  )
}
