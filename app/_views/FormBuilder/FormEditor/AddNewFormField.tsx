/*
 * Asks step by step for what a new field needs, the method, then a type or template, then a name,
 * and appends the result to the form in the context. The answers yield `type`, and `type` with a
 * valid name yields `canAdd`, which rules both the button and the submit handler. Names are
 * checked against the current fields at each draw, so one can become taken or free while the panel
 * is open. Method, type and template outlast closing, since this component holds them and not the
 * panel.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { FieldGroup, Input, RadioGroup, Select } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { Column, Row } from 'kits/settings-theme/themeIndex'
import { type SubmitEvent, useEffect, useRef, useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { Card } from '~/_components/FormElements/Card'
import { Hint } from '~/_components/FormElements/Hint'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import {
  type BuilderField,
  toBuilderField,
  useDefaultFormFieldSearchRule,
  useFormBuilderContext,
  useFormState,
} from '../FormBuilderContext'
import { FieldTypeToLabel } from './FieldTypeToLabel'

const radioOptions = [
  { label: <Translate id="form_field_from_scratch" defaultText="from scratch" />, value: 'formField' },
  { label: <Translate id="form_field_from_template" defaultText="from saved template" />, value: 'formFieldTemplate' },
]
/**
 * The empty value stands for no choice. Going back to it empties `type`, which hides the name
 * input and the add button.
 */
const typeOptions = [
  { value: '', label: <Translate id="please_select_field_type" defaultText="Please select field type" /> },
  ...Object.entries(FieldTypeToLabel).map(([value, label]) => ({ value, label })),
]

const nameTaken = new PhraseError('form_field_name_exists', 'input name already exist for the curren form')
const nameWithSpaces = new PhraseError('form_field_name_has_spaces', 'input name cannot contain spaces')

const hasWhiteSpace = (text: string) => /\s/.test(text)
/**
 * An empty name gives no error, so an untouched input shows none; canAdd refuses it separately.
 * The match is exact: 'Crew' passes beside 'crew'.
 */
function findError(name: string, currentFieldNames: string[]) {
  if (name && currentFieldNames.includes(name)) return nameTaken
  if (hasWhiteSpace(name)) return nameWithSpaces
  return null
}

/** The button that had the focus has gone. */
const takeFocus = (panel: HTMLElement | null) =>
  (panel?.querySelector<HTMLElement>('input:checked') ?? panel?.querySelector('input'))?.focus()

/** Adds a field behind the others, made anew or from a template. The next save of the form stores it. */
export function AddNewFormField() {
  const { setFormState } = useFormBuilderContext()
  const { getDefaultSearchRule } = useDefaultFormFieldSearchRule()
  const templateLabel = useTranslate({ id: 'select_field_template', defaultText: 'Select template' })
  const currentFieldNames = useFormState(({ fields }) => fields.map(({ name }) => name))
  /** Nothing before it was opened for the first time. */
  const [addMode, setAddMode] = useState<boolean>()
  const [addMethod, setAddMethod] = useState('')
  const [selectedType, setSelectedType] = useState('')
  const [selectedTemplates, setSelectedTemplates] = useState<SearchEntity[]>([])
  /** Nothing while the type suggests one. */
  const [typedName, setTypedName] = useState<string>()

  const template = selectedTemplates[0]?.typeSpecificProps
  // Empty until the chosen method has its answer. A type chosen from scratch is kept while the
  // template method is on, but doesn't count there.
  const type: string = (addMethod === 'formFieldTemplate' ? template?.type : addMethod && selectedType) ?? ''
  const ownNameNote = ownValue(fieldsInBuilder, type)?.ownNameNote
  // Only a type with an ownNameNote suggests a name, and that is the type itself: event_datetime
  // fills the input unless a field already has that name. With `??` an emptied input stays empty,
  // where `||` would put the suggestion back at once.
  const inputName = typedName ?? (ownNameNote && !currentFieldNames.includes(type) ? type : '')
  const inputNameError = findError(inputName, currentFieldNames)
  // Once the type changes, an emptied input counts as untouched, so the new type can suggest its
  // name. Text that was typed is kept.
  useOnChange(type, () => setTypedName((typed) => typed || undefined))
  const canAdd = !!type && !!inputName && !inputNameError

  const buttons = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer brings another question, often below the edge
  useEffect(() => {
    // With `nearest` the page stays still where the buttons are already in view. While the panel
    // is closed the ref is null and nothing scrolls.
    buttons.current?.scrollIntoView({ block: 'nearest' })
  }, [addMode, addMethod, type])

  const makeField = (): BuilderField => {
    // The id has to be unique, as changeField finds a field by it, and a text, as toFieldInput
    // takes a number for a stored field.
    const own = { id: crypto.randomUUID(), name: inputName }
    // `own` comes last so that it replaces the template's id and name.
    if (addMethod === 'formFieldTemplate') return { ...toBuilderField(template), ...own }
    return {
      ...own,
      type,
      label: { input: '', post: '', search: '' },
      values: '',
      required: false,
      options: {},
      searchRules: getDefaultSearchRule({ fieldType: type }),
    }
  }
  const handleOnAddFormField = (event: SubmitEvent) => {
    event.preventDefault()
    // Enter in an input may submit the form while the add button isn't shown.
    if (!canAdd) return
    const field = makeField()
    setFormState(({ fields }) => ({ fields: [...fields, field] }))
    // False, unlike the undefined at the start, tells that the panel was open, so the button that
    // returns takes the focus.
    setAddMode(false)
    // Otherwise the next opening would start with the name that was just taken. Cancel leaves it,
    // so a typed name is still there afterwards.
    setTypedName(undefined)
  }

  // The hooks all stand above this return, because React needs the same calls at each draw, open
  // or closed.
  if (!addMode)
    return (
      <Button
        tertiary
        withBorder
        width="fit-content"
        leftIcon={faPlus}
        text={<Translate id="add_new_form_field" />}
        autoFocus={addMode === false} // the panel had it
        onClick={() => setAddMode(true)}
      />
    )
  // takeFocus is the same function at each draw, so React calls it when the panel appears and,
  // with null, when it goes. An inline function would run at each draw and pull the focus out of
  // the name input while somebody types.
  return (
    <Card as="form" ref={takeFocus} onSubmit={handleOnAddFormField}>
      <FieldGroup
        noBorder
        label={<Translate id="how_to_create_form_field" defaultText="How do you want to create new form field?" />}
      >
        <RadioGroup options={radioOptions} value={addMethod} onChange={(_, method) => setAddMethod(method)} />
      </FieldGroup>
      {addMethod === 'formField' && (
        <Select
          label={<Translate id="select_field_type" defaultText="Select field type" />}
          options={typeOptions}
          value={selectedType}
          onChange={({ target }) => setSelectedType(`${target.value}`)}
        />
      )}
      {addMethod === 'formFieldTemplate' && (
        <AsyncSearchAutoComplete
          label={templateLabel}
          type={SearchEntityType.formFieldTemplate}
          value={selectedTemplates}
          onStateChange={setSelectedTemplates}
        />
      )}
      {type && (
        <Column gap={0.25}>
          <Input
            label={<Translate id="form_field_input_name" defaultText="Input name (this cannot be edited)" />}
            value={inputName}
            validationError={inputNameError}
            onChange={({ target }) => setTypedName(target.value)}
          />
          {canAdd && ownNameNote && inputName !== type && (
            <Hint role="status">
              <Translate {...ownNameNote} />
            </Hint>
          )}
        </Column>
      )}
      <Row ref={buttons} wrap>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={() => setAddMode(false)} />
        {canAdd && <Button width="fit-content" leftIcon={faPlus} text={<Translate id="add_field" />} />}
      </Row>
    </Card>
  )
}
