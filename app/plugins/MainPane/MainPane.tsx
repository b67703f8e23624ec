import { Spoken } from 'kits/settings-theme/Spoken'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { PluginPage } from '~/plugins/HomeScreen/PluginPage'
import { useMainPanePlugin } from './useMainPanePlugin'

const addressMissing = new PhraseError('main_pane_without_page', 'Invalid MainPane URL')

/** The outside page that a tenant shows in place of the home screen, its list included. */
export const MainPane = () => (
  <>
    <Spoken as="h1">
      <Translate id="home" />
    </Spoken>
    <PluginPage plugins={useMainPanePlugin().data} addressMissing={addressMissing} />
  </>
)
