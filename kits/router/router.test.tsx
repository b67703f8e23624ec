import { act, render, screen, waitFor } from '@testing-library/react'
import { Link } from 'react-router'
import { describe, expect, test } from 'vitest'
import { AppRouter, createAppRouter } from './AppRouter'
import { coverScreen, DELAY_REDIRECT, type GetUserConfirmation, GoesWith, leaveUnasked, Prompt } from './LeaveGate'
import { Redirect, Route, Switch, useRouteParams } from './Switch'

const Parameters = () => JSON.stringify(useRouteParams())

test.each([
  ['/rooms/5/posts/7', 'posts {"roomId":"5","postId":"7"}'],
  ['/rooms/5/anything', 'rooms {"roomId":"5"}'],
  ['/loops/5/old?q=a#b', 'rooms {"roomId":"5"}', '?q=a#b'],
  // links may tell names behind ids
  ['/loops/12-general/old', 'rooms {"roomId":"12"}'],
  ['/rooms/12%3Fq=1/posts/345-agenda', 'posts {"roomId":"12","postId":"345"}'],
  ['/rooms/new', 'rooms {"roomId":"new"}'],
  ['/courses/2027-safety', 'courses {"altPostId":"2027-safety"}'], // authors write these
  // browsers encode paths
  ['/rooms/K%C3%BCche%2F100%25', 'rooms {"roomId":"Küche/100%"}'],
  ['/rooms/%E0%A4%A/posts/%20', 'posts {"roomId":"%E0%A4%A","postId":" "}'],
  ['/loops/a%2520b/old', 'rooms {"roomId":"a%20b"}'],
  ['/Dienstpl%C3%A4ne%20k%C3%BCche', 'rosters'],
  ['/on%20call', 'rosters'],
  ['/50%20%', 'rosters'],
  ['/about', 'about'],
  ['/about/us', 'elsewhere'],
])('%s shows the first route that fits', async (start, shown, query = '') => {
  const { router, history } = createAppRouter({ inMemory: true, start })
  render(
    <AppRouter router={router} history={history} getUserConfirmation={() => {}}>
      <Switch>
        <Redirect from="/loops/:roomId" to="/rooms/:roomId" />
        <Route path={['/rooms/:roomId/posts/:postId', '/posts/:postId']}>
          posts <Parameters />
        </Route>
        <Route path="/rooms/:roomId">
          rooms <Parameters />
        </Route>
        <Route path="/courses/:altPostId">
          courses <Parameters />
        </Route>
        <Route path="/about" exact>
          about
        </Route>
        <Route path={['/Dienstpläne Küche', '/on%20call', '/50 %']} exact>
          rosters
        </Route>
        <Route>elsewhere</Route>
      </Switch>
    </AppRouter>,
  )
  await waitFor(() => expect(document.body.textContent).toBe(shown))
  expect(history.location.search + history.location.hash).toBe(query)
})

describe('leaving a guarded screen', () => {
  const open = () => {
    const answers: ((leave: boolean) => void)[] = []
    const { router, history } = createAppRouter({ inMemory: true, start: '/' })
    render(
      <AppRouter router={router} history={history} getUserConfirmation={(_message, answer) => answers.push(answer)}>
        <Link to="/next">Next</Link>
        <Switch>
          <Route path="/write" exact>
            <Prompt message="Leave?" />
          </Route>
        </Switch>
      </AppRouter>,
    )
    act(() => history.push('/write'))
    return { answers, history }
  }

  test('waits for a yes, and asks again after a no', async () => {
    const { answers, history } = open()
    await waitFor(() => expect(history.location.pathname).toBe('/write'))
    act(() => history.replace('/write?q=beside'))
    expect([history.location.search, answers]).toEqual(['?q=beside', []]) // that leaves nothing
    act(() => screen.getByText('Next').click())
    expect(history.location.pathname).toBe('/write')
    act(() => answers[0]!(false))
    act(() => screen.getByText('Next').click())
    expect(answers).toHaveLength(2)
    act(() => answers[1]!(true))
    await waitFor(() => expect(history.location.pathname).toBe('/next'))
  })

  test('holds the back button too', async () => {
    const { answers, history } = open()
    await waitFor(() => expect(history.location.pathname).toBe('/write'))
    act(() => history.goBack())
    await waitFor(() => expect(answers).toHaveLength(1))
    act(() => history.goBack())
    await act(async () => {})
    expect(answers).toHaveLength(1) // the question still stands
    expect(history.location.pathname).toBe('/write')
    act(() => answers[0]!(true))
    await waitFor(() => expect(history.location.pathname).toBe('/'))
  })
})

test('a question that goes with its screen takes nobody back to that', async () => {
  const { router, history } = createAppRouter({ inMemory: false })
  let answer = (_leave: boolean) => {}
  const ask: GetUserConfirmation = (_message, given) => {
    answer = given
  }
  render(
    <AppRouter router={router} history={history} getUserConfirmation={ask}>
      <Switch>
        <Route path="/" exact>
          <Prompt message="Leave?" />
        </Route>
      </Switch>
    </AppRouter>,
  )
  act(() => history.push('/next'))
  act(() => {
    leaveUnasked(() => history.push('/sign-out'))
    answer(false) // before anything of it is drawn
  })
  await act(() => new Promise((done) => setTimeout(done, 100))) // a browser goes back a moment later
  expect(history.location.pathname).toBe('/sign-out')
})

test('another query or fragment leaves only what goes with it', async () => {
  const asked: string[] = []
  const left: string[] = []
  let mayGo = false
  const { router, history } = createAppRouter({ inMemory: true, start: '/tools#groups' })
  const answer: GetUserConfirmation = (message, answer) => {
    asked.push(message)
    answer(mayGo)
  }
  render(
    <AppRouter router={router} history={history} getUserConfirmation={answer}>
      <Prompt message="screen" onLeft={() => left.push('screen')} />
      <GoesWith value="hash">
        <Prompt message="tab" onLeft={() => left.push('tab')} />
      </GoesWith>
      <GoesWith value="search">
        <Prompt message="page" when={({ search }) => !search.includes('page')} />
      </GoesWith>
    </AppRouter>,
  )
  const go = async (to: string) => {
    await act(async () => history.push(to))
    return [history.location.search + history.location.hash, asked.splice(0), left.splice(0)]
  }
  expect(await go('/tools?page#groups')).toEqual(['?page#groups', [], []])
  expect(await go('/tools?q=filter#groups')).toEqual(['?page#groups', ['page'], []])
  expect(await go('/tools?page#rooms')).toEqual(['?page#groups', ['tab'], []])
  mayGo = true
  expect(await go('/tools?page#rooms')).toEqual(['?page#rooms', ['tab'], ['tab']])
})

test('several prompts ask one after the other until a no, each message once, and the delay comes last', async () => {
  const asked: string[] = []
  let refused = 'second'
  const answer: GetUserConfirmation = (message, answer) => {
    asked.push(message)
    answer(message !== refused)
  }
  const { router, history } = createAppRouter({ inMemory: true, start: '/write' })
  render(
    <AppRouter router={router} history={history} getUserConfirmation={answer}>
      {['first', 'second', 'first', DELAY_REDIRECT].map((message, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two have the same message
        <Prompt key={at} message={message} />
      ))}
    </AppRouter>,
  )
  await act(async () => history.push('/next'))
  expect([history.location.pathname, asked]).toEqual(['/write', ['first', 'second']])
  asked.length = 0
  refused = ''
  await act(async () => history.push('/next'))
  expect([history.location.pathname, asked]).toEqual(['/next', ['first', 'second', DELAY_REDIRECT]])
})

test('what covers the screen makes way before another one shows, and after what the screen itself asks', async () => {
  const asked: unknown[] = []
  let mayGo = false
  const { router, history } = createAppRouter({ inMemory: true, start: '/' })
  const confirm: GetUserConfirmation = (message, answer) => {
    asked.push(message)
    answer(true)
  }
  render(
    <AppRouter router={router} history={history} getUserConfirmation={confirm}>
      {[DELAY_REDIRECT, 'Leave?'].map((message) => (
        <Prompt key={message} message={message} when={({ pathname }) => pathname === '/next'} />
      ))}
    </AppRouter>,
  )
  const arrived: string[] = []
  const go = async (path: string) => {
    asked.length = 0
    await act(async () => history.push(path, () => arrived.push(path)))
    return [history.location.pathname, asked]
  }
  await go('/first')
  await act(async () => history.goBack())
  const uncover = coverScreen((answer, hasAsked) => {
    asked.push(hasAsked)
    answer(mayGo)
  })
  await act(async () => history.goBack()) // there is nothing further back
  expect(asked).toEqual([false])
  await act(async () => history.replace('/?noted'))
  expect([history.location.search, asked]).toEqual(['?noted', [false]])
  expect(await go('/?noted')).toEqual(['/', [false]])
  expect(await go('/next')).toEqual(['/', ['Leave?', true]])
  expect(arrived).toEqual(['/first'])

  mayGo = true
  expect(await go('/next')).toEqual(['/next', ['Leave?', true, DELAY_REDIRECT]])
  expect(arrived).toEqual(['/first', '/next'])
  uncover()
  for (const _ of ['to the start', 'and no further']) await act(async () => history.goBack())
  expect(history.location.search).toBe('?noted')
})

test('listeners hear how the location changed', async () => {
  const { history } = createAppRouter({ inMemory: true, start: '/' })
  const heard: string[] = []
  const stop = history.listen(({ location, action }) => heard.push(`${action} ${location.pathname}${location.search}`))
  history.push('/a?b=1')
  history.replace('/c')
  history.goBack()
  await waitFor(() => expect(heard).toEqual(['PUSH /a?b=1', 'REPLACE /c', 'POP /']))
  stop()
  history.push('/d')
  expect(heard).toHaveLength(3)
})
