import { act, screen } from '@testing-library/react'
import { useState } from 'react'
import { useLocation } from 'react-router'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ArrivalNotice } from './ArrivalNotice'

let nameDetails: (title: string) => void
/** A feed, beside the details of its open row: their heading comes when the test says so. */
function Screen() {
  const { pathname } = useLocation()
  const [details, setDetails] = useState({ path: '', title: '' })
  nameDetails = (title) => setDetails({ path: pathname, title })
  return (
    <main>
      <h1>Feed</h1>
      <button type="button" aria-current={pathname === '/posts/9'}>
        Row
      </button>
      <div>
        <div data-details-start />
        {details.path === pathname && <h1>{details.title}</h1>}
      </div>
    </main>
  )
}

function open(start: string) {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const elements = (
    <>
      <Screen />
      <ArrivalNotice />
    </>
  )
  const { history, container } = renderWithTenant(elements, { start })
  const region = container.querySelector('[aria-live]')!
  /** What the region holds a while later. */
  const heard = (step: () => void) => {
    act(step)
    act(() => void vi.advanceTimersByTime(2000))
    return region.textContent
  }
  return {
    history,
    heard,
    go: (path: string) => heard(() => history.push(path)),
    come: (title: string) => heard(() => nameDetails(title)),
  }
}

test('the heading of what a new path has opened is said when it has come, and once', () => {
  const { go, come, heard, history } = open('/')
  expect([go('/posts/1'), come('Fire drill')]).toEqual(['', 'Fire drill'])
  expect([come('Fire drill, renamed'), go('/posts/1?x=1')], 'the same path').toEqual(['Fire drill', 'Fire drill'])
  expect([go('/posts/2'), come('Fire drill')], 'another one of that title').toEqual(['', 'Fire drill'])
  expect([go('/posts/3'), go('/posts/4'), come('Menu')], 'gone on before').toEqual(['', '', 'Menu'])
  const leadOn = () => {
    history.push('/old')
    history.replace('/posts/5')
  }
  expect([heard(leadOn), come('Timetable')], 'led on').toEqual(['', 'Timetable'])
})

test('nothing is said of a page that comes up, even where its address leads on, nor of a row that has been read out', () => {
  const { go, come, heard, history } = open('/old')
  expect([heard(() => history.replace('/posts/1')), come('Fire drill')]).toEqual(['', ''])
  expect(go('/notifications')).toBe('Feed')
  screen.getByRole('button', { name: 'Row' }).focus()
  expect([go('/posts/9'), come('Menu')]).toEqual(['', ''])
})
