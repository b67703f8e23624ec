/*
 * Sends one form's settings and fields to the server, with the JSON parts passed through
 * `stringifyJSON` first. The hook fixes the form's id, so callers hand over the rest of the input.
 */
import type { FormFieldInput, UpdateFormInput } from '~/graphql/gql/generated'
import { UPDATE_FORM } from '~/graphql/gql/src/forms/mutation/updateForm'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** Stores a form with all its fields: stored ones that are left out are removed. */
export function useUpdateForm({ formId }: { formId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const toFieldInput = (field: FormFieldInput): FormFieldInput => ({
    ...field,
    options: stringifyJSON(field.options),
    label: stringifyJSON(field.label),
    values: stringifyJSON(field.values),
  })
  // `formId` stands after `...rest`, so the hook's id wins. `fields` that are undefined stay so,
  // whereas an empty array is sent as one.
  const [updateForm, state] = useChange((client, { options, fields, ...rest }: Omit<UpdateFormInput, 'formId'>) =>
    sendChange(client, UPDATE_FORM, {
      input: { ...rest, formId, options: stringifyJSON(options), fields: fields?.map(toFieldInput) },
    }),
  )
  return { updateForm, ...state }
}
