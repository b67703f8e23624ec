/*
 * Renders phrases inside the settings and translation providers and reads back what the page
 * shows. The same page is rendered again with other phrases and languages, so the first test
 * covers both the choice of a text and its change while mounted. The last test calls the global
 * function that the provider installs.
 */
import { render, screen } from '@testing-library/react'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { beforeEach, expect, test, vi } from 'vitest'
import { Translate } from './Translate'
import { TranslationContextProvider } from './TranslationContext'
import { useTranslate } from './useTranslate'

/**
 * An input's value must be a string, so this goes through the hook where Translate would give an
 * element.
 */
const Label = (phrase: Parameters<typeof useTranslate>[0]) => <input readOnly value={useTranslate(phrase)} />

const page = (languageMap: Record<string, string>, userLanguageCode = 'en-US') => (
  <StaticSettingsProvider
    settings={{
      app: { vapp_id: 1, app_name: '' },
      theme: defaultTheme,
      isAuthenticatedVersion: true,
      languageMap,
      userLanguageCode,
    }}
  >
    <TranslationContextProvider>
      <Translate id="join_now" defaultText="Join" />
      <Translate id="posts" extraProps={{ smart_count: 5, room: 'Kitchen' }} />
      <Translate id="unknown" />
      <Label id="unknown" />
    </TranslationContextProvider>
  </StaticSettingsProvider>
)
const texts = () => [...document.querySelectorAll('span.translate')].map((span) => span.textContent)

// a missing phrase is reported to developers
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(console, 'warn').mockReturnValue()
})

test('phrases, counted phrases and defaults follow the member’s language', () => {
  const { rerender } = render(
    page({ posts: '%{smart_count} post in %{room} |||| %{smart_count} posts in %{room} by %{who}' }),
  )
  // The forms of `posts` are split by ||||, and 5 takes the plural. `who` got no value, so its
  // placeholder stays as written. Translate passes an empty default for the unknown id, whereas
  // the bare hook passes none and gets the id back.
  expect(texts()).toEqual(['Join', '5 posts in Kitchen by %{who}', ''])
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('unknown')

  // Polish has three plural forms, and 5 takes the third.
  rerender(page({ join_now: 'Dołącz', posts: 'post |||| posty |||| %{smart_count} postów' }, 'pl-PL'))
  expect(texts()).toEqual(['Dołącz', '5 postów', ''])
  expect(document.documentElement.lang).toBe('pl-PL')

  // This code has no hyphen after two or three letters, so the provider sets the document's
  // language to en.
  rerender(page({}, 'default'))
  expect(document.documentElement.lang).toBe('en')
})

test('older embedded code translates through the global object', () => {
  render(page({ join_now: 'Join us, %{name}' }))
  expect(window.VEXLO?.___?.t('join_now', { name: 'Ada' })).toBe('Join us, Ada')
  expect(console.warn).toHaveBeenCalledWith(
    'join_now',
    { name: 'Ada' },
    'Using legacy global "window.VEXLO.___.t" function',
  )
})
