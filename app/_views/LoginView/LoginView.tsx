import { lazyPart } from 'kits/loaders/lazyPart'
import { Route, Switch } from 'kits/router/Switch'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { Navigate } from 'react-router'
import { LoginContextProvider } from './LoginContext'
import { loginRoutes } from './loginRoutes'

const LoginForm = lazyPart(() => import('./forms/LoginForm'))

const StyledContainer = styled('main')(({ theme }) => ({
  width: '100%',
  height: '100%',
  maxHeight: '100vh',
  overflowY: 'auto',
  background: theme.color.neutral[50],
}))

/** The whole client while nobody is signed in. */
export function LoginView() {
  useEffect(() => {
    document.dispatchEvent(new CustomEvent('finishedMainAppInit'))
  }, [])
  return (
    <StyledContainer>
      <LoginContextProvider>
        <Switch>
          <Route path={loginRoutes.login} exact>
            <LoginForm />
          </Route>
          <Route>
            <Navigate replace to={loginRoutes.login} />
          </Route>
        </Switch>
      </LoginContextProvider>
    </StyledContainer>
  )
}
