/*
 * Lets the form of a type read the settings of a record form and write single keys back.
 */
import { omitBy } from 'es-toolkit'
import { useStore } from 'kits/react-tools/useStore'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import type { TypeSettings, TypeSettingsFormProps } from './TypeSettingsForm'

/** What the form of a type works with, over the settings of the record. */
export function useTypeSettings<Values extends { settings: TypeSettings }>(
  form: RecordForm<Values>,
): TypeSettingsFormProps {
  const state = useStore(form, ({ values }) => values.settings)
  const setState = (changes: TypeSettings) =>
    form.change(({ settings }) => {
      // Laid over the settings the form passes in, not over `state`, which may be older. Only
      // undefined removes a key: false, null and '' are kept.
      const changed = omitBy({ ...settings, ...changes }, (value) => value === undefined)
      return { settings: changed } as Partial<Values>
    })
  return { state, setState, onInputChange: ({ target }) => setState({ [target.name]: target.value }) }
}
