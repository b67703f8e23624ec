export { IconCreatorModalBody, IconCreatorModalBody as default } from './IconCreatorModalBody'
