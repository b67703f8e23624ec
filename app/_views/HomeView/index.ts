export { HomeView as default } from './HomeView'
