export { ActionMenu } from './ActionMenu'
export { DefaultListMenu } from './DefaultListMenu'
export { LikesMenu } from './LikesMenu'
export { ViewsMenu } from './ViewsMenu'
