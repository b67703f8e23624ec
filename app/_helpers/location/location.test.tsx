import { act, renderHook } from '@testing-library/react'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { AppRouter, createAppRouter } from 'kits/router/AppRouter'
import { Route, Switch } from 'kits/router/Switch'
import { expect, test } from 'vitest'
import { useLocationChangeActions } from './useLocationChangeActions'
import { useLocationSearchParams } from './useLocationSearchParams'
import { useQueryParams } from './useQueryParams'
import { useUpdateSearchParams } from './useUpdateSearchParams'

/** Runs a hook on every path but "/elsewhere". */
function renderAt<Result>(start: string, useHook: () => Result) {
  const router = createAppRouter({ inMemory: true, start })
  const { result } = renderHook(useHook, {
    wrapper: ({ children }) => (
      <AppRouter {...router} getUserConfirmation={() => {}}>
        <Switch>
          <Route path="/elsewhere" />
          <Route>{children}</Route>
        </Switch>
      </AppRouter>
    ),
  })
  return { result, history: router.history, goForward: () => void router.router.navigate(1) }
}

test('filters are changed one by one, on the same path', () => {
  const { result, history } = renderAt('/members?q=ann&page=3&tag=a&tag=b', useUpdateSearchParams)
  act(() => {
    result.current.update({ key: 'page', value: '0' })
    result.current.update({ key: 'q', value: 'jo & co' })
    result.current.update({ key: 'tag', value: 'c' })
  })
  expect(history.location).toMatchObject({ pathname: '/members', search: '?q=jo+%26+co&tag=c' })
  act(() => result.current.clear(['q']))
  expect(history.location.search).toBe('?q=jo+%26+co')
  act(() => result.current.clear())
  expect(history.location).toMatchObject({ pathname: '/members', search: '' })
  act(() => history.goBack())
  expect(history.location.search).toBe('?q=jo+%26+co')
})

test('one choice is one step back, and none where it changes nothing', () => {
  const { result, history } = renderAt('/rooms/5?page=events&unread=1', useUpdateSearchParams)
  act(() => result.current.set({ key: 'q', value: 'jo' }, { key: 'folder', value: 7 }))
  expect(history.location.search).toBe('?q=jo&folder=7')
  act(() => result.current.update({ key: 'q', value: 'jo' }, { key: 'unread' }))
  act(() => history.goBack())
  expect(history.location.search).toBe('?page=events&unread=1')
})

test('a text typed just before the member leaves does not filter the next screen', () => {
  const { result, history } = renderAt('/members', () => {
    const { update } = useUpdateSearchParams()
    return useDebounce((value: string) => update({ key: 'q', value }), 800)
  })
  result.current('jo')
  act(() => history.push('/elsewhere'))
  expect(history.location).toMatchObject({ pathname: '/elsewhere', search: '' })
})

test('the query is read decoded, the last of repeated keys, anew for each location', () => {
  const { result, history } = renderAt('/search?q=a%20b&q=c%26d&x=', () => ({
    ...useLocationSearchParams(),
    params: useQueryParams(),
  }))
  expect(result.current).toEqual({
    search: { q: 'c&d', x: '' },
    searchString: '?q=a%20b&q=c%26d&x=',
    params: { q: 'c&d', x: '' },
  })
  act(() => history.push('/search'))
  expect(result.current.search).toEqual({})
})

test('the back button and the forward button are told apart', () => {
  const calls: string[] = []
  const { history, goForward } = renderAt('/start', () =>
    useLocationChangeActions({ backAction: () => calls.push('back'), forwardAction: () => calls.push('forward') }),
  )
  act(() => history.push('/a'))
  act(() => history.push('/b'))
  act(() => history.goBack())
  act(() => history.goBack())
  act(goForward)
  act(() => history.goBack())
  expect(calls).toEqual(['back', 'back', 'forward', 'back'])
})
