/*
 * Shows the branding screen to app administrators and sends others home. The page registers a form
 * holder in a shared edit store, waits until a form appears there, and then lays out the theme and
 * logo tabs as one form, with the homepage tab outside it. The address chooses the tab. On
 * leaving, the holder is taken out of the store unless a preview is on.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { useLatest } from 'kits/react-tools/useLatest'
import { useStore } from 'kits/react-tools/useStore'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useEffect, useState } from 'react'
import { Navigate, useLocation } from 'react-router'
import { Card } from '~/_components/FormElements/Card'
import { CardScreen } from '~/_components/FormElements/CardScreen'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { RouteTab, TabContextProvider, TabPanel, Tabs } from '~/_components/Tabs'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { routes } from '~/navigation/routes'
import { ActionButtons } from './ActionButtons'
import { BrandingFormHolder } from './BrandingFormHolder'
import { noEdit, useBrandingEdit } from './BrandingPageContext'
import { LogoAndBanner } from './LogoAndBanner'
import { ThemeSettings } from './ThemeSettings/ThemeSettings'

const Fields = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', maxWidth: '28rem' })

/**
 * Imported on demand, while the two other tabs come with the page.
 */
const HomePages = lazyPart(() => import('./HomePages/HomePages'), <FormLoader />)

/**
 * The place in this list is also the panel's value: 0 and 1 belong to the form, and
 * lookTabs.length, 2, is the homepage, which therefore has to come last.
 */
const lookTabs = [
  { id: 'theme', label: 'Theme', route: routes.brandingThemePage, Content: ThemeSettings },
  {
    id: 'logo',
    label: <Translate id="app_name_logo_banner" />,
    route: routes.brandingLogoPage,
    Content: LogoAndBanner,
  },
]
const homePageTab = { id: 'homepage', label: 'Homepage', route: routes.brandingHomepage }

function BrandingPage() {
  const edit = useBrandingEdit()
  const { isPreview } = useSettings()
  // The cleanup below reads this when the page is left. As a dependency of the effect, isPreview
  // would run the cleanup each time it changes.
  const isKept = useLatest(isPreview)
  useEffect(() => {
    edit.set({ Holder: BrandingFormHolder })
    return () => {
      // A preview goes on outside this page, so its holder has to stay in the store.
      if (!isKept.current) edit.set(noEdit)
    }
  }, [edit, isKept])
  const form = useStore(edit, (state) => state.form)
  const { isMobile } = useMobileDesktopMedia()
  const [hasHomePages, setHasHomePages] = useState(!isMobile)
  if (!isMobile && !hasHomePages) setHasHomePages(true) // and stay in a window that is narrowed: they may be unsaved
  const tabs = hasHomePages ? [...lookTabs, homePageTab] : lookTabs
  const { pathname } = useLocation()
  // findIndex gives -1 where the address ends in no tab's id, and Math.max makes that 0, the theme
  // tab. An address ending in /homepage leads there too while that tab is left out.
  const selected = Math.max(
    0,
    tabs.findIndex(({ id }) => pathname.endsWith(`/${id}`)),
  )

  if (!form) return <FormLoader />
  return (
    <CardScreen title={<Translate id="customize_app" />}>
      <Card>
        <TabContextProvider defaultSelected={selected}>
          <Tabs variant="fullWidth">
            {tabs.map(({ id, label, route }, place) => (
              // the first one has the screen's own address, too
              <RouteTab key={id} id={id} label={label} route={place === selected ? pathname : route} />
            ))}
          </Tabs>
          <RecordFields form={form} isLeaving={() => false /* the holder asks */} outlivesSave>
            {lookTabs.map(({ id, Content }, place) => (
              // what can't be read yet is nowhere else
              <TabPanel key={id} value={place} isKept>
                <Fields>
                  <Content />
                </Fields>
              </TabPanel>
            ))}
            {selected < lookTabs.length && <ActionButtons />}
          </RecordFields>
          {/* each is saved by itself, and stays as it is written when the look is reverted */}
          {hasHomePages && (
            <TabPanel value={lookTabs.length}>
              <HomePages />
            </TabPanel>
          )}
        </TabContextProvider>
      </Card>
    </CardScreen>
  )
}

/** Where administrators give their tenant its look and its name. */
export default function BrandingView() {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  return isAppAdmin ? <BrandingPage /> : <Navigate replace to={routes.home} />
}
