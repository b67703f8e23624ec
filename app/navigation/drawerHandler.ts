/** Takes the event that it answers to, or nothing. */
export type DrawerHandler = (event?: object) => void

/** Makes an event handler of an action. Tab and Shift pass: moving the focus toggles nothing. */
export const drawerHandler =
  (act: () => void): DrawerHandler =>
  (event: { type?: string; key?: string } = {}) => {
    if (event.type !== 'keydown' || (event.key !== 'Tab' && event.key !== 'Shift')) act()
  }
