import { withProvider } from 'kits/react-tools/withProvider'
import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { ErrorScreen } from '../ErrorScreen'
import { GlobalLoader } from '../GlobalLoader'
import { InvalidMainDomainScreen } from '../InvalidMainDomainScreen'
import { themeFromSettings } from '../theme/themeFromSettings'
import type { Theme } from '../theme/tokens'
import { SettingsContext, type SettingsContextValue } from './SettingsContext'
import type { Settings } from './types'
import { INVALID_MAIN_DOMAIN, settingsMissing, useLoadSettings } from './useLoadSettings'

const flip = (toggle: 0 | 1) => (toggle ? 0 : 1)

/** A preview belongs to the settings it was made on: newly loaded ones end it. */
interface Preview {
  base: Settings
  theme: Theme
}

/** Loads the tenant's settings and hands them to everything below; shows what to do where that fails. */
export function SettingsProvider({ children }: { children?: ReactNode }) {
  const { error, data, refetch } = useLoadSettings()
  const [preview, setPreview] = useState<Preview>()
  const [isPreview, setIsPreview] = useState(false)
  const [revertToggle, setRevertToggle] = useState<0 | 1>(0)
  const [exitToggle, setExitToggle] = useState<0 | 1>(0)

  useEffect(() => {
    if (error) console.error(error.message)
  }, [error])

  const value = useMemo<SettingsContextValue | undefined>(() => {
    if (!data) return undefined
    const endPreview = () => {
      setPreview(undefined)
      setIsPreview(false)
    }
    return {
      settings: preview?.base === data ? { ...data, theme: preview.theme } : data,
      refetch,
      setPreviewSettings({ primaryColor, secondaryColor, customNeutralPalette, sidebarPalette, errorColor }) {
        const color = {
          primary: primaryColor,
          secondary: secondaryColor,
          neutral: customNeutralPalette,
          sidebarCustom: sidebarPalette,
          errorColor,
        }
        setPreview({ base: data, theme: themeFromSettings({ theme_settings: { color } }) })
        setIsPreview(true)
      },
      isPreview,
      revertPreview() {
        endPreview()
        setRevertToggle(flip)
      },
      exitPreview() {
        endPreview()
        setExitToggle(flip)
      },
      revertToggle,
      exitToggle,
    }
  }, [data, preview, refetch, isPreview, revertToggle, exitToggle])

  if (error?.message === INVALID_MAIN_DOMAIN) return <InvalidMainDomainScreen />
  if (error) return <ErrorScreen showIcon showReloadButton message={settingsMissing} stack={error.stack} />
  if (!value) return <GlobalLoader />
  return <SettingsContext value={value}>{children}</SettingsContext>
}

export const withSettingsProvider = withProvider(SettingsProvider)
