import { escape as escapeHtml } from 'es-toolkit/string'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useTranslate } from '~/_translate/useTranslate'
import { HomeBlurb } from '~/plugins/HomeBlurb/HomeBlurb'
import { FeaturedPostListPreview } from './FeaturedPostListPreview'

const Page = styled('div')({ display: 'flex', flexDirection: 'column', alignItems: 'center', gap: '2rem' })
const Logo = styled('img')({ display: 'block', maxWidth: '100%', borderRadius: 6 })
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1.5rem',
  width: '37.5rem',
  maxWidth: 'calc(100% - 2rem)',
})
/** As high as its line before the text can be drawn, so that nothing below it jumps. */
const Welcome = styled(T3)({ minHeight: '2rem', textAlign: 'center', textWrap: 'balance' })

/** The home page of every tenant that hasn't composed one. */
export function LegacyHomePage() {
  const { app_logo, app_name } = useAppSettings()
  const welcome = useTranslate({
    id: 'home_welcome_header',
    defaultText: '',
    extraProps: { appname: escapeHtml(app_name) }, // the phrase is HTML, the name isn't
  })
  return (
    <Page>
      {app_logo && (
        <ShowHideWrapper id="home-page-logo">
          <Logo src={app_logo} alt="App Logo" />
        </ShowHideWrapper>
      )}
      <Column>
        <ShowHideWrapper id="home-page-header">
          <Welcome as="h1">
            <MessageHTMLContent textContent={welcome} />
          </Welcome>
        </ShowHideWrapper>
        <HomeBlurb />
        <FeaturedPostListPreview />
      </Column>
    </Page>
  )
}
