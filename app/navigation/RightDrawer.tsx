export { RightDrawerType } from './RightDrawerType'

export const RIGHT_DRAWER_ID = 'right-drawer'

export function RightDrawer() {
  return null
}
