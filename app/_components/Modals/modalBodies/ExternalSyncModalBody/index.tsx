export { ExternalSyncModalBody as default } from './ExternalSyncModalBody'
