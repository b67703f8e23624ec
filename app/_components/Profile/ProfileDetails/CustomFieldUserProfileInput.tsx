/*
 * Draws the control that edits one of the tenant's own fields in a profile. The type of the field
 * picks the control, mostly one that posts use as well. The control gets the stored value from the
 * member and the current one from the profile's form, and each change is dispatched back to that
 * form. Nothing is saved here.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { FieldName } from 'kits/form-controls/FieldName'
import { ownValue } from 'kits/react-tools/ownValue'
import { useStore } from 'kits/react-tools/useStore'
import type { ComponentType } from 'react'
import { CheckboxAddEditMode } from '~/_components/Post/fieldTypes/Checkbox/CheckboxAddEditMode'
import { DatasetSelectAddEditMode } from '~/_components/Post/fieldTypes/DatasetSelect/DatasetSelectAddEditMode'
import { DateFieldAddEditMode } from '~/_components/Post/fieldTypes/DateField/DateFieldAddEditMode'
import { DropdownAddEditMode } from '~/_components/Post/fieldTypes/Dropdown/DropdownAddEditMode'
import type { FieldFaceProps, FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { InputFormFieldAddEditMode } from '~/_components/Post/fieldTypes/InputFormField/InputFormFieldAddEditMode'
import { MentionAddEditMode } from '~/_components/Post/fieldTypes/Mention/MentionAddEditMode'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { ProfileActionType } from '../changeProfileForm'
import { useProfileContext } from '../ProfileContext'
import { ProfileFileAttachmentsEditMode } from './ProfileFileAttachmentsEditMode'
import { ProfileTextAreaAddEditMode } from './ProfileTextAreaAddEditMode'

/** The control of each type of field, with the values that posts have. */
const fieldTypeMap: Partial<Record<string, ComponentType<FieldFaceProps>>> = {
  input: InputFormFieldAddEditMode,
  textarea: ProfileTextAreaAddEditMode,
  checkbox: CheckboxAddEditMode,
  mention: MentionAddEditMode,
  dataset_select: DatasetSelectAddEditMode,
  atoms: ProfileFileAttachmentsEditMode,
  images: ProfileFileAttachmentsEditMode,
  date: DateFieldAddEditMode,
  dropdown: DropdownAddEditMode,
}

/** Addresses are managed in the account's settings, and who is external there, too. */
const excludeFormNames = ['email', 'external_user']

/**
 * The field says which control to draw and under which name; the member only supplies the stored
 * value, as the edited one lives in the form.
 */
interface CustomFieldProps {
  field: FormField
  user: MemberProfile
}

/** Changes one of the tenant's own fields of a profile. */
export function CustomFieldUserProfileInput({ field, user }: CustomFieldProps) {
  const { form, dispatch } = useProfileContext()
  const name = field.name ?? ''
  // What is stored, as opposed to the value in the form below, which changes as the member types.
  // A field that was never filled in gives null.
  const savedValue = user.customFormFields?.[name]?.value ?? null
  // Picks just this field's value out of the form's state, under the same name that the dispatch
  // below uses as its key.
  const value = useStore(form, ({ values }) => ownValue(values.customFormFields, name))
  // Has to stand after the hooks above, since React needs the same hooks in the same order on each
  // render. The list differs from the one for viewing: job_title can be edited here though it has
  // no row there, and external_user has a row there but no control here.
  if (excludeFormNames.includes(name)) return null

  // A type without an entry, or a field without a type, finds no control and gets the text "not
  // defined yet" under its label.
  const Control = ownValue(fieldTypeMap, field.type)
  const { id, type, label, options, values } = field
  // The error boundary is drawn for each field, so a control that throws while rendering takes
  // only its own field down. An update holds one key, the field's name: a change to company is
  // dispatched as an object with company alone.
  return (
    <ShowHideWrapper id={`profile-field-${name}-edit`} variant="inner">
      <ErrorBoundary>
        <FieldName value={name}>
          {Control ? (
            <Control
              {...{ id, name, type, options, values, savedValue }}
              label={label ?? undefined}
              localValue={value}
              onChange={(value) =>
                dispatch({ type: ProfileActionType.setCustomFormFiled, customFormFieldUpdates: { [name]: value } })
              }
            />
          ) : (
            <FieldGroup noBorder label={label?.input}>
              not defined yet
            </FieldGroup>
          )}
        </FieldName>
      </ErrorBoundary>
    </ShowHideWrapper>
  )
}
