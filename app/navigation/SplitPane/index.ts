export { CardButton, ListItem, type ListItemProps } from './ListItem'
export { SplitPaneContextProvider, useSplitPaneContext } from './SplitPaneContext'
