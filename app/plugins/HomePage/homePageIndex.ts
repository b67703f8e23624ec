export { HomePageSettings } from './HomePageSettings'
export { LazyHomePage as HomePage } from './LazyHomePage'
export { useHomePagePlugin } from './useHomePagePlugin'
