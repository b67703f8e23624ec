export { LikesWidget } from './LikesWidget'
export { LikesWidgetContextProvider } from './LikesWidgetContext'
export { ViewsWidget } from './ViewsWidget'
export { ViewsWidgetContextProvider } from './ViewsWidgetContext'
