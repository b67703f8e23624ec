import { PhraseError } from '~/_translate/PhraseError'
import { PluginPage } from '~/plugins/HomeScreen/PluginPage'
import { useMainPanePlugin } from './useMainPanePlugin'

const addressMissing = new PhraseError('main_pane_without_page', 'Invalid MainPane URL')

/** The outside page that a tenant shows in place of the home screen, its list included. */
export const MainPane = () => <PluginPage plugins={useMainPanePlugin().data} addressMissing={addressMissing} />
