export { RouteTab, type RouteTabProps } from './RouteTab'
export { TabContextProvider, TabPanel, Tabs, useTabContext } from './tabSelection'
