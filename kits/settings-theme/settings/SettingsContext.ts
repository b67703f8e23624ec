import { createContext, useContext } from 'react'
import type { NeutralPalette, SidebarPalette, Theme } from '../theme/tokens'
import type { AppSettings, Settings } from './types'

export interface PreviewSettings {
  primaryColor: string
  secondaryColor?: string | null
  customNeutralPalette: NeutralPalette
  sidebarPalette?: SidebarPalette | null
  errorColor?: string | null
}

export interface SettingsContextValue {
  /** The loaded settings, or the previewed ones while an administrator tries colours out. */
  settings: Settings
  /** The tenant's own theme, also while another one is previewed. */
  storedTheme: Theme
  /** Loads the settings again; keeps its identity. */
  refetch: () => Promise<void>
  /** This one and those that end a preview keep their identity, too. */
  setPreviewSettings: (preview: PreviewSettings) => void
  isPreview: boolean
  revertPreview: () => void
  exitPreview: () => void
  /** Changes at every revert, so that a page with fields of its own can notice it. */
  revertToggle: 0 | 1
  /** The same for every exit. */
  exitToggle: 0 | 1
}

export const SettingsContext = createContext<SettingsContextValue | undefined>(undefined)

export function useSettings(): SettingsContextValue {
  const value = useContext(SettingsContext)
  if (!value?.settings)
    throw new Error('You need to set up SettingsProvider in Root Application and handle Loading and Error states')
  return value
}

export const useAppSettings = (): AppSettings => useSettings().settings.app
