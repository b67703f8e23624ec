import { createStore } from 'kits/react-tools/createStore'

/**
 * How much of the window's foot toasts leave free, in px, where a bar of the screen is higher than usual. As a variable of the
 * page, each change of it would have the browser style all of it anew.
 */
export const bottomBar = createStore<{ height?: number }>({ height: undefined })
