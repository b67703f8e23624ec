import { act, fireEvent, render, screen } from '@testing-library/react'
import { useRef, useState } from 'react'
import { expect, test } from 'vitest'
import { AppRouter, createAppRouter } from './AppRouter'
import { Route, Switch } from './Switch'
import { useScrollKept } from './useScrollKept'

function Lists() {
  const panel = useRef<HTMLOListElement>(null)
  const [view, setView] = useState('courses')
  useScrollKept(panel, view)
  return (
    <>
      <button type="button" onClick={() => setView('learners')} />
      <ol ref={panel} />
    </>
  )
}

test('on the way back a view is scrolled as it was left, unless that was another one', async () => {
  const { router, history } = createAppRouter({ inMemory: true, start: '/lists' })
  render(
    <AppRouter router={router} history={history} getUserConfirmation={() => {}}>
      <Switch>
        <Route path="/lists">
          <Lists />
        </Route>
      </Switch>
    </AppRouter>,
  )
  const leaveAt = async (scrollTop: number) => {
    screen.getByRole('list').scrollTop = scrollTop
    await act(async () => history.push('/elsewhere'))
    expect(screen.queryByRole('list')).toBeNull()
  }
  const goBack = async () => {
    await act(async () => history.goBack())
    return (await screen.findByRole('list')).scrollTop
  }
  await leaveAt(300)
  expect(await goBack()).toBe(300)

  await act(async () => history.push('/lists?again'))
  fireEvent.click(screen.getByRole('button'))
  await leaveAt(900)
  expect(await goBack()).toBe(0)
})
