import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const column = { display: 'flex', flexDirection: 'column', gap: '1rem' } as const

/** The fields of a type, below one another. */
export const SettingsFields = styled('div')(column)

const Form = styled('form')(column)

/** The fields of the keys to another system, which no browser is to fill in with the administrator's own. */
export const KeyFields = ({ children }: { children: ReactNode }) => (
  <Form autoComplete="off" onSubmit={(event) => event.preventDefault()}>
    {children}
  </Form>
)
