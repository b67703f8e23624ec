export { DataSetSettingsModalBody, DataSetSettingsModalBody as default } from './DataSetSettingsModalBody'
