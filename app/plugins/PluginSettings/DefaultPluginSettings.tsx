import { withUpdatePluginSettingsWrapper } from './withUpdatePluginSettingsWrapper'

/** For types without an editor: whom they are for, and what they are called. */
export const DefaultPluginSettings = withUpdatePluginSettingsWrapper(() => <>[WIP]</>)
