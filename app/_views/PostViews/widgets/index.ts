export { LikesWidget } from './LikesWidget'
export { LikesWidgetContextProvider } from './LikesWidgetContext'
export { ViewsWidget } from './ViewsWidget'
export { toViewsCount, ViewsWidgetContextProvider } from './ViewsWidgetContext'
