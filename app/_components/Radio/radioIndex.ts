export { Radio } from './Radio'
