/*
 * Keeps whether dark mode is on in a context, together with a setter that also stores the choice.
 * `withDarkMode` reads from the settings whether the tenant offers it, so it has to be drawn below
 * a settings provider.
 */
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { type ComponentType, createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { useAppSettings } from '../settings/SettingsContext'
import { useLocalStorage } from '../useLocalStorage'
import { useMedia } from '../useMedia'

type DarkMode = boolean | number
type DarkModeState = [enabled: DarkMode, setEnable: (enabled: DarkMode) => void]

const DarkModeContext = createContext<DarkModeState>([
  0,
  () => console.warn('You need to enclose your component with DarkModeProvider'),
])

export const useDarkMode = () => useContext(DarkModeContext)

export interface DarkModeProviderProps {
  children?: ReactNode
  /** The tenant offers dark mode. */
  darkModeAvailable?: boolean
}

/** Starts with the member's choice, else with the system's; from then on only `setEnable` changes it. */
export function DarkModeProvider({ children, darkModeAvailable }: DarkModeProviderProps) {
  const [kept, keep] = useLocalStorage<DarkMode>(LocalStorageKey.darkModeEnabled)
  const isSystemDark = useMedia(['(prefers-color-scheme: dark)'], [true], false)
  // Worked out at the first drawing only. `??` lets a stored 0 win over a dark system, where `||`
  // would turn dark; without `darkModeAvailable` the result is false whatever is stored.
  const [enabled, setEnabled] = useState<DarkMode>(() => Boolean(darkModeAvailable) && (kept ?? isSystemDark))
  const state = useMemo<DarkModeState>(() => {
    const setEnable = (next: DarkMode) => {
      // The state goes first, so the screen's change doesn't wait on the store.
      setEnabled(next)
      keep(next)
    }
    return [enabled, setEnable]
  }, [enabled, keep])
  return <DarkModeContext value={state}>{children}</DarkModeContext>
}

export const withDarkMode = <Props extends object>(Component: ComponentType<Props>) =>
  function WithDarkMode(props: Props) {
    return (
      <DarkModeProvider darkModeAvailable={Boolean(useAppSettings().dark_mode_available)}>
        <Component {...props} />
      </DarkModeProvider>
    )
  }
