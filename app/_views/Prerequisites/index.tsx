export { Prerequisites as default } from './Prerequisites'
