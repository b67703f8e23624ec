export { FloatingActionIndicator } from './FloatingActionIndicator'
export {
  type FloatingAction,
  FloatingActionIndicatorContextProvider,
  type FloatingActionSettings,
  useFloatingActionIndicatorContext,
} from './FloatingActionIndicatorContext'
export { MakeFloatingActionWrapper } from './MakeFloatingActionWrapper'
export { useFloatingBar } from './useFloatingBar'
