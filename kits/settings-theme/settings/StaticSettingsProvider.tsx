import type { ReactNode } from 'react'
import { SettingsContext } from './SettingsContext'
import type { Settings } from './types'

const nothing = () => {}
const fixed = {
  refetch: async () => {},
  setPreviewSettings: nothing,
  isPreview: false,
  revertPreview: nothing,
  exitPreview: nothing,
  revertToggle: 0,
  exitToggle: 0,
} as const

/** For a tree that is rendered apart from the root and gets its settings handed over. */
export const StaticSettingsProvider = ({ children, settings }: { children?: ReactNode; settings: Settings }) => (
  <SettingsContext value={{ ...fixed, settings, storedTheme: settings.theme }}>{children}</SettingsContext>
)
