import { withProvider } from 'kits/react-tools/withProvider'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { ErrorScreen } from '../ErrorScreen'
import { GlobalLoader } from '../GlobalLoader'
import { InvalidMainDomainScreen } from '../InvalidMainDomainScreen'
import { themeFromSettings } from '../theme/themeFromSettings'
import type { Theme } from '../theme/tokens'
import { settingsMissing } from './fetchDocument'
import { type PreviewSettings, SettingsContext, type SettingsContextValue } from './SettingsContext'
import { INVALID_MAIN_DOMAIN, useLoadSettings } from './useLoadSettings'

const flip = (toggle: 0 | 1) => (toggle ? 0 : 1)

interface Preview {
  /** Lies over that of the tenant, whatever is loaded meanwhile. */
  theme?: Theme
  revertToggle: 0 | 1
  exitToggle: 0 | 1
}

/** Tries other colours out, on this page alone. */
function usePreview() {
  const [preview, setPreview] = useState<Preview>({ revertToggle: 0, exitToggle: 0 })
  const [actions] = useState(() => ({
    setPreviewSettings({
      primaryColor,
      secondaryColor,
      customNeutralPalette,
      sidebarPalette,
      errorColor,
    }: PreviewSettings) {
      const color = {
        primary: primaryColor,
        secondary: secondaryColor,
        neutral: customNeutralPalette,
        sidebarCustom: sidebarPalette,
        errorColor,
      }
      setPreview((before) => ({ ...before, theme: themeFromSettings({ theme_settings: { color } }) }))
    },
    revertPreview: () =>
      setPreview(({ revertToggle, exitToggle }) => ({ revertToggle: flip(revertToggle), exitToggle })),
    exitPreview: () => setPreview(({ revertToggle, exitToggle }) => ({ revertToggle, exitToggle: flip(exitToggle) })),
  }))
  return { preview, actions }
}

function SettingsFailure({ error }: { error: Error }) {
  // The phone's app asks the same host at every start: where that is gone, members must be able to have it forgotten. Decided
  // once: no button makes way for another while somebody reaches for it.
  const [isPerhapsGone] = useState(() => isNativeShell() && navigator.onLine)
  if (error.message === INVALID_MAIN_DOMAIN || isPerhapsGone) return <InvalidMainDomainScreen />
  return <ErrorScreen showIcon showReloadButton message={settingsMissing} stack={error.stack} />
}

/** Loads the tenant's settings and hands them to everything below; shows what to do where that fails. */
export function SettingsProvider({ children }: { children?: ReactNode }) {
  const { error, data, refetch } = useLoadSettings()
  const { preview, actions } = usePreview()

  useEffect(() => {
    if (error) console.error(error.message)
  }, [error])

  const value = useMemo<SettingsContextValue | undefined>(() => {
    const { theme, ...toggles } = preview
    return (
      data && {
        settings: theme ? { ...data, theme } : data,
        storedTheme: data.theme,
        isPreview: !!theme,
        refetch,
        ...toggles,
        ...actions,
      }
    )
  }, [data, preview, refetch, actions])

  if (error) return <SettingsFailure error={error} />
  if (!value) return <GlobalLoader />
  return <SettingsContext value={value}>{children}</SettingsContext>
}

export const withSettingsProvider = withProvider(SettingsProvider)
