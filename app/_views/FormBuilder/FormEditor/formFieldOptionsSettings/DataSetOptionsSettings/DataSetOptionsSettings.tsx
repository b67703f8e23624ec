/*
 * Loads the data set that the field's options point to and shows the picker, any failure, and the
 * settings for its values. The picker stays in place after a failure, so another set can be
 * chosen; the other settings show only when one is chosen and nothing failed.
 */
import { Column } from 'kits/settings-theme/themeIndex'
import { isGone } from '~/_components/ReadFailure/isGone'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { useDataSet } from '~/graphql/hooks/forms/formsHooksIndex'
import type { OptionsSettingsProps } from '../OptionsSettingsProps'
import { DataSetDropdownSetting } from './DataSetDropdownSetting'
import { DataSetOptionsSettingsContent } from './DataSetOptionsSettingsContent'

/** Which data set members choose from, and how. */
export default function DataSetOptionsSettings({ options = {}, fieldId }: OptionsSettingsProps) {
  const isChosen = options.data_set_id != null
  const { data, loading, error, refetch } = useDataSet({ dataSetId: options.data_set_id })
  // A chosen id whose loading ended with neither data nor an error is treated as gone. With
  // nothing chosen, missing data is no failure.
  const failure = error ?? (isChosen && !data && !loading ? isGone : undefined)
  return (
    <Column>
      <DataSetDropdownSetting fieldId={fieldId} dataSet={data} isLoading={loading} />
      <ReadFailure error={failure} onRetry={refetch} />
      {isChosen && !failure && <DataSetOptionsSettingsContent options={options} fieldId={fieldId} />}
    </Column>
  )
}
