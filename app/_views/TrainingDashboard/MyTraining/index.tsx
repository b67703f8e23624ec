export { MyTraining as default } from './MyTraining'
