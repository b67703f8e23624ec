import { useSettings } from 'kits/settings-theme/settingsIndex'

/** The tenant's theme; the previewed one while an administrator previews a theme. */
export const useThemeSettings = () => useSettings().settings.theme
