/*
 * Checks when a file icon carries the extension as text: for an unknown type and for plain text,
 * but not for a PDF or an empty extension, even if the name ends in one.
 */
import { render } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, test } from 'vitest'
import FileIcon from './FileIcon'

test.each([
  ['pdf', 'plan.pdf', ''],
  ['xyz', 'plan.xyz', 'xyz'],
  ['txt', 'plan.txt', 'txt'],
  ['', 'plan.docx', ''],
])('the icon of a file that ends in %j and is called %j says %j', (fileExtension, name, text) => {
  const { container } = render(<FileIcon {...{ fileExtension, name }} />, {
    wrapper: ({ children }) => <ThemeProvider theme={defaultTheme}>{children}</ThemeProvider>,
  })
  expect(container.textContent).toBe(text)
})
