export { CreateGroupModalBody, CreateGroupModalBody as default } from './CreateGroupModalBody'
