export { focusOpened } from './focusOpened'
export { CardButton, ListItem, type ListItemProps } from './ListItem'
export { SkipToDetails } from './SkipToDetails'
export { SplitPane, type SplitPaneProps } from './SplitPane'
export {
  SplitPaneContextProvider,
  useSetShowDetails,
  useSplitPaneContext,
  useSplitPaneOperations,
} from './SplitPaneContext'
export { useRequestedRefetch } from './useRequestedRefetch'
