import { renderHook } from '@testing-library/react'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { installNativeShell } from 'tests/nativeShell'
import { expect, it, vi } from 'vitest'
import { useShouldUseBiometrics } from './useShouldUseBiometrics'

it.each([
  { device: 'iPhone', biometrics: { enabled: true }, expected: true },
  { device: 'iPhone', biometrics: { enabled: false }, expected: false },
  { device: 'iPhone', biometrics: undefined, expected: false },
  { device: 'Android', biometrics: { enabled: true }, expected: false },
])('offers biometric unlock on $device with $biometrics: $expected', ({ device, biometrics, expected }) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(device)
  const app = { vapp_id: 1, app_name: 'Acme', biometrics }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <StaticSettingsProvider settings={{ app, theme: defaultTheme, isAuthenticatedVersion: true }}>
      {children}
    </StaticSettingsProvider>
  )
  const answer = () => renderHook(useShouldUseBiometrics, { wrapper }).result.current.shouldUseBiometrics
  expect(answer()).toBe(false) // a browser
  installNativeShell({ recognition: 'face' })
  expect(answer()).toBe(expected)
})
