import { createContext, type ReactNode, useContext } from 'react'
import { createBrowserRouter, createMemoryRouter, RouterProvider, useRouteError } from 'react-router'
import { type AppHistory, historyOf } from './history'
import { type GetUserConfirmation, LeaveGate } from './LeaveGate'

const Content = createContext<ReactNode>(null)
const History = createContext<AppHistory | undefined>(undefined)

// One route for everything: the client's own Switch chooses by order, where the router would rank by detail.
const routes = [{ path: '*', Component: () => useContext(Content), ErrorBoundary: PassOn }]

/** Leaves a failed screen to the boundary around the router, which would else show a page for developers. */
function PassOn(): ReactNode {
  throw useRouteError()
}

/** Made once for a page. In memory the page's address stays as it is. */
export function createAppRouter(options: { inMemory: boolean; start?: string }) {
  const router = options.inMemory
    ? createMemoryRouter(routes, { initialEntries: [options.start ?? '/'] })
    : createBrowserRouter(routes)
  return { router, history: historyOf(router) }
}

interface AppRouterProps extends ReturnType<typeof createAppRouter> {
  getUserConfirmation: GetUserConfirmation
  children: ReactNode
}

export function AppRouter({ router, history, getUserConfirmation, children }: AppRouterProps) {
  return (
    <History value={history}>
      <Content
        value={
          <>
            <LeaveGate history={history} getUserConfirmation={getUserConfirmation} />
            {children}
          </>
        }
      >
        {/* As transitions, route changes would keep the old screen instead of showing a loader. */}
        <RouterProvider router={router} useTransitions={false} />
      </Content>
    </History>
  )
}

export function useHistory(): AppHistory {
  const history = useContext(History)
  if (!history) throw new Error('useHistory needs an AppRouter above it.')
  return history
}
