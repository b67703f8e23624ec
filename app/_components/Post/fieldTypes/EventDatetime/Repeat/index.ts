export { CustomRepeat } from './CustomRepeat'
export { Repeat } from './Repeat'
