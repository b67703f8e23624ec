/*
 * Picks the signed-out screen that belongs to the current path and loads its code on demand. A
 * path without a screen falls through to `LoginRedirect`, which replaces it with the first one.
 * The provider lies around the switch, so what a visitor has typed and where they wanted to go
 * survive a change of screens. Pointing at a link or focusing it fetches the code of its screen
 * ahead of the click.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { PageLoader } from 'kits/loaders/loaderIndex'
import { Route, Switch } from 'kits/router/Switch'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentType, type SyntheticEvent, useEffect } from 'react'
import { preload } from 'react-dom'
import { LoginContextProvider } from './LoginContext'
import { LoginRedirect } from './LoginRedirect'
import { loginRoutes } from './loginRoutes'

/**
 * Call it at module level only: a lazy component made during a render would be a new type each
 * time, and its form would lose its state.
 */
const lazyForm = (load: () => Promise<{ default: ComponentType }>) => lazyPart(load, <PageLoader />)

/**
 * `as const` keeps each entry a pair, so that the path and the component have their own types when
 * taken apart below.
 */
const screens = [
  [loginRoutes.newPassword, lazyForm(() => import('./forms/NewPasswordForm'))],
  [loginRoutes.sendResetPasswordRequest, lazyForm(() => import('./forms/SendResetPasswordRequestForm'))],
  [loginRoutes.main, lazyForm(() => import('./forms/MainForm'))],
  [loginRoutes.about, lazyForm(() => import('./forms/LoginAbout'))],
  [loginRoutes.join, lazyForm(() => import('./forms/JoinForm'))],
  [loginRoutes.claim, lazyForm(() => import('./forms/ClaimAccountForm'))],
  [loginRoutes.access, lazyForm(() => import('./forms/AccessForm'))],
  [loginRoutes.login, lazyForm(() => import('./forms/LoginForm'))],
  [loginRoutes.find, lazyForm(() => import('./forms/FindAppForm'))],
] as const

/** The code of the next screen comes while somebody still points at the link to it. */
const fetchScreen = ({ target }: SyntheticEvent) => {
  // The pointer may be over an icon or text inside the link, so the search climbs up from there.
  // Without a link the path is undefined and matches no screen.
  const link = (target as Element).closest('a')
  const screen = screens.find(([path]) => path === link?.pathname)
  screen?.[1].fetchCode().catch(() => {}) // the screen itself tries again
}

const StyledContainer = styled('main')(({ theme }) => ({
  width: '100%',
  height: '100%',
  maxHeight: '100vh',
  overflowY: 'auto',
  background: theme.color.neutral[50],
}))

/** The whole client while nobody is signed in. */
export function LoginView() {
  const { app_logo } = useAppSettings()
  // On its way beside the form's code, so that it doesn't push the form down later.
  if (app_logo) preload(app_logo, { as: 'image' })
  // Runs after the first commit, so listeners outside of React hear of it once the view is in the
  // document.
  useEffect(() => {
    document.dispatchEvent(new CustomEvent('finishedMainAppInit'))
  }, [])
  // Both events bubble in React, so one handler here serves the links of every screen; focus
  // covers those who move by keyboard. The route without a path must stay last, since it matches
  // anything.
  return (
    <StyledContainer onPointerOver={fetchScreen} onFocus={fetchScreen}>
      <LoginContextProvider>
        <Switch>
          {screens.map(([path, Screen]) => (
            <Route key={path} path={path} exact>
              <Screen />
            </Route>
          ))}
          <Route>
            <LoginRedirect />
          </Route>
        </Switch>
      </LoginContextProvider>
    </StyledContainer>
  )
}
