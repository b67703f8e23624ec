import { render } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, test } from 'vitest'
import { type AvatarUser, UserAvatar } from './UserAvatar'

test.each<[AvatarUser, string]>([
  [{ displayName: ' Ada  Berg ' }, 'AB'],
  [{ displayName: ' ', alias: 'mo' }, 'm'],
  [{ displayName: null, avatarSrc: '' }, 'U'],
  [{ displayName: '🦊 Fox' }, '🦊F'],
])('%j shows %s', (user, initials) => {
  const { container } = render(
    <ThemeProvider theme={defaultTheme}>
      <UserAvatar user={user} cdnUrl="https://cdn.example" />
    </ThemeProvider>,
  )
  expect(container.textContent).toBe(initials)
})
