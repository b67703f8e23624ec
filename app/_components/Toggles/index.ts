export { Toggle } from './Toggle'
export { type ToggleEntry, ToggleHeader } from './ToggleHeader'
export { ToggleContextProvider, TogglePanel, Toggles, useToggleContext } from './toggleSelection'
