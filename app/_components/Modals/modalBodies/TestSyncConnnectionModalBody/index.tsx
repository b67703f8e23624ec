export { TestSyncConnectionModalBody as default } from './TestSyncConnectionModalBody'
