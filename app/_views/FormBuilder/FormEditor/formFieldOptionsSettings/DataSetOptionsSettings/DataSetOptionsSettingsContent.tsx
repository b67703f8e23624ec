import type { OptionsSettingsProps } from '../OptionsSettingsProps'
import { DataSetLimitSetting } from './DataSetLimitSetting'
import { DataSetOrderSettings } from './DataSetOrderSettings'

/** How the values of the chosen data set are offered. */
export const DataSetOptionsSettingsContent = ({ options = {}, fieldId }: OptionsSettingsProps) => (
  <>
    <DataSetOrderSettings fieldId={fieldId} options={options} />
    <DataSetLimitSetting fieldId={fieldId} limit={options.limit} />
  </>
)
