import { fireEvent, render, screen } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { expect, it, vi } from 'vitest'
import { installNativeShell } from '../../tests/nativeShell'
import { HTMLContent } from './HTMLContent'

const show = (props: ComponentProps<typeof HTMLContent>) =>
  render(
    <ThemeProvider theme={defaultTheme}>
      <HTMLContent {...props} />
    </ThemeProvider>,
  )

it('shows stored HTML without what acts by itself', () => {
  const { container } = show({
    textContent: `<style>body { display: none }</style><script>evil()</script>
        <form action="https://elsewhere.example">Ask <b onclick="evil()" style="color: red">us</b></form>
        <img src="/ship.png" onerror="evil()" alt="Ship"><a href="javascript:evil()">more</a>`,
  })
  expect(container.querySelector('style, script, form, [onclick], [onerror], [href]')).toBeNull()
  expect(screen.getByText('us').style.color).toBe('red')
  expect(screen.getByAltText('Ship').getAttribute('src')).toBe('/ship.png')
})

it.each([
  ['/rooms/5?folder=7', 'client'],
  ['https://acme.example/rooms/5?folder=7', 'client'],
  ['https://elsewhere.example/rooms/5', 'new window'],
  ['tel:+4940123', 'browser'],
])('a click on %s is one for the %s', (address, taker) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const onInternalLinkClick = vi.fn()
  show({
    textContent: `<a href="${address}"><b>there</b></a>`,
    appDomainName: 'acme.example',
    onInternalLinkClick,
  })
  let isForBrowser = false
  const handleRest = (event: Event) => {
    isForBrowser = !event.defaultPrevented
    event.preventDefault() // this page has no browser around it
  }
  window.addEventListener('click', handleRest, { once: true })
  fireEvent.click(screen.getByText('there'))
  expect(onInternalLinkClick.mock.calls).toEqual(
    taker === 'client' ? [[{ pathName: '/rooms/5', queryString: '?folder=7' }]] : [],
  )
  expect(open.mock.calls).toEqual(taker === 'new window' ? [[address, '_blank', 'noopener']] : [])
  expect(isForBrowser).toBe(taker === 'browser')
})

it("has the phone shell dial, whose page can't", () => {
  const { requests } = installNativeShell()
  show({ textContent: '<a href="tel:+4940123">call</a>' })
  fireEvent.click(screen.getByText('call'))
  expect(requests).toEqual([expect.arrayContaining(['open', 'tel:+4940123', '_system'])])
})
