import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { useHelpDeskDashboardEditContext } from '../HelpDeskDashboardEditContext'
import { CustomFieldsMapAutocomplete } from './CustomFieldsMapAutocomplete'
import { SaveButton } from './SaveButton'

/** Chooses by which fields the tickets are counted, and in which order. */
export function CustomFieldsMapsEditMode() {
  const { form, settings } = useHelpDeskDashboardEditContext()
  const { availableOptions, customHelpDeskDashboardFieldsMap: known } = settings.data
  const names = useStore(form, ({ values }) => values.customHelpDeskDashboardFields)
  return (
    <FieldGroup>
      <RecordFields form={form}>
        <CustomFieldsMapAutocomplete
          availableOptions={availableOptions}
          chosen={names.flatMap((name: string) => known[name] ?? [])}
          onChange={(fields) => form.change(() => ({ customHelpDeskDashboardFields: fields.map(({ name }) => name) }))}
        />
      </RecordFields>
      <SaveButton />
    </FieldGroup>
  )
}
