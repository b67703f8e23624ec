import type { AppSettings } from '../../../kits/settings-theme/settings/types.ts'
import { createMembers } from './members.ts'

/** Everything that the tenant remembers. Each tenant has data of its own, made from the same seed. */
export const createData = () => ({
  appSettings: {
    vapp_id: 7,
    app_name: 'Nordlicht Crew',
    theme_color_a: '#1D6B5F',
    theme_color_b: '#F2A93B',
    dark_mode_available: true,
  } as AppSettings,
  themeSettings: undefined as { color: Record<string, unknown> } | undefined,
  languageMap: {} as Record<string, string>,
  members: createMembers(),
})
export type Data = ReturnType<typeof createData>
