/*
 * Nests the contexts that the signed-in pages share, then lays out header, sidebar and main area
 * in one container. PaneOfPath stands in the main area but outside the Switch, so it stays mounted
 * while screens change and can compare a new path with the one before; it and the screens need
 * SplitPaneContextProvider above them. Entries of screens become redirects or private routes in
 * the order of that array, and DefaultPrivateRoute comes after them. Sidebar and main area also
 * share two inner contexts, which the header stands outside of.
 */
import { Redirect, Switch } from 'kits/router/Switch'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { FloatingActionIndicator, FloatingActionIndicatorContextProvider } from '~/_components/FloatingActionIndicator'
import { MenuProvider } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import { SkipButton } from '~/_components/SkipButton/SkipButton'
import { Translate } from '~/_translate/Translate'
import { BrandingPageContextProvider } from '~/_views/BrandingView/BrandingPageContext'
import { PostListRefetchContextProvider } from '~/graphql/hooks/posts/PostListRefetchContext'
import { DefaultPrivateRoute } from './DefaultPrivateRoute'
import { EditThemeContextProvider } from './EditThemeContext'
import { HeaderNav, Sidebar } from './frameParts'
import { GlobalAdminButtons } from './GlobalAdminButtons/GlobalAdminButtons'
import { LocalReadPostContextProvider } from './LocalReadPostContext'
import { MAIN_ID, MainContainer } from './MainContainer'
import { PrivateRoute } from './PrivateRoute'
import { RightDrawer } from './RightDrawer'
import { RoutedIframeChecker } from './RoutedIframeChecker'
import { SplitPaneContextProvider } from './SplitPane'
import { PaneOfPath } from './SplitPane/PaneOfPath'
import { screens } from './screens'
import { useFetchOnHover } from './useFetchOnHover'

export { fetchScreen } from './screens'

/**
 * The colours come from the theme given to this function, so they follow a change of theme. The
 * keyframes name no end: the fade runs from 0 to the element's own opacity, 1 here, and leaves
 * nothing to undo.
 */
const StyledContainer = styled('div')(({ theme: { color } }) => ({
  width: '100%',
  height: '100%',
  backgroundColor: isNativeShell() ? color.primary : color.neutral[400],
  animation: 'frame-appears 0.3s ease-out', // short: until its end the browser blends the whole page at each frame
  '@keyframes frame-appears': { from: { opacity: 0 } },
}))

/** Past header and menu to the screen. */
const SkipLink = () => (
  <SkipButton type="button" onClick={() => document.getElementById(MAIN_ID)?.focus()}>
    <Translate id="skip_to_content" defaultText="Skip to content" />
  </SkipButton>
)

/** The signed-in frame: header, sidebar, and the screen of the present path. */
export default function SidebarNavigator() {
  // useFetchOnHover below is a hook too, though called amid the JSX, so no condition may go around
  // it and no early return before it. String makes one key even of a list of paths: '/a' and '/b'
  // give '/a,/b'. Turning to a phone unmounts the admin buttons, and any state within them goes
  // too.
  const { isMobile } = useMobileDesktopMedia()
  return (
    <EditThemeContextProvider>
      <SplitPaneContextProvider>
        <MenuProvider>
          <FloatingActionIndicatorContextProvider>
            <BrandingPageContextProvider>
              <StyledContainer {...useFetchOnHover()}>
                <SkipLink />
                <HeaderNav />
                <LocalReadPostContextProvider>
                  <PostListRefetchContextProvider>
                    <Sidebar />
                    <MainContainer>
                      <RoutedIframeChecker />
                      <PaneOfPath />
                      <Switch>
                        {screens.map((entry) =>
                          'from' in entry ? (
                            <Redirect key={entry.from} {...entry} />
                          ) : (
                            <PrivateRoute key={String(entry.path)} {...entry} />
                          ),
                        )}
                        <DefaultPrivateRoute />
                      </Switch>
                      <RightDrawer />
                    </MainContainer>
                  </PostListRefetchContextProvider>
                </LocalReadPostContextProvider>
                {!isMobile && <GlobalAdminButtons />}
                <FloatingActionIndicator />
              </StyledContainer>
            </BrandingPageContextProvider>
          </FloatingActionIndicatorContextProvider>
        </MenuProvider>
      </SplitPaneContextProvider>
    </EditThemeContextProvider>
  )
}
