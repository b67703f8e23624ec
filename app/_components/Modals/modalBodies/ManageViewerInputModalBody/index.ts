export { ManageViewerInputModalBody as default } from './ManageViewerInputModalBody'
