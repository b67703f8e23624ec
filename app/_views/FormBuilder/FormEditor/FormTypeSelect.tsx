/*
 * Lets a form's type be picked from the known types or typed freely. The form state holds the type
 * itself, while a local flag remembers that it is being typed, so that the input doesn't close
 * midway. A reserved type brings up an error unless the form had it already.
 */
import { DescriptionTooltip } from 'kits/content/DescriptionTooltip'
import { Input, Select } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { isReservedType, reservedType } from '~/graphql/hooks/forms/hiddenForms'
import { formTypes } from '~/types/FormType'
import { useFormBuilderContext, useFormState } from '../FormBuilderContext'

/**
 * Marks the entry that opens the input; choosing it doesn't make it the form's type.
 */
const custom = 'custom'
const options = [...formTypes, custom].map((type) => ({ value: type, label: type }))

/** What kind of posts a form is for: one that the client knows, or any other that is typed. */
export function FormTypeSelect() {
  const { setFormState } = useFormBuilderContext()
  const type = useFormState(({ type }) => type)
  // The type at first render, kept as long as the component is mounted. A form that already has a
  // reserved type can thus be opened, or changed back to it, without an error.
  const [typeBefore] = useState(type)
  /** The type is typed, though it may be one of the list by now. */
  const [isTyped, setIsTyped] = useState(false)
  // An unknown type such as 'abc' finds no match and shows as custom even when nothing was typed
  // here.
  const selectState = isTyped ? custom : (formTypes.find((known) => known === type) ?? custom)
  const warning = useTranslate({ id: 'changing_form_type_warning' })

  // Choosing custom leaves the type alone, so the input opens with the present one to edit.
  const choose = (choice: string) => {
    setIsTyped(choice === custom)
    if (choice !== custom) setFormState(() => ({ type: choice }))
  }
  // Without the flag, text that happens to equal a known type on the way to a longer one would
  // switch the select and take the input away.
  const write = (text: string) => {
    setIsTyped(true)
    setFormState(() => ({ type: text }))
  }
  return (
    <>
      <Select
        label={
          <DescriptionTooltip title={warning}>
            <Translate id="select_form_type" />
          </DescriptionTooltip>
        }
        options={options}
        value={selectState}
        onChange={({ target }) => choose(`${target.value}`)}
      />
      {selectState === custom && (
        <Input
          label={<Translate id="custom_formtype_warning" />}
          value={type}
          validationError={type !== typeBefore && isReservedType(type) ? reservedType : null}
          onChange={({ target }) => write(target.value)}
        />
      )}
    </>
  )
}
