import { PhraseError } from '~/_translate/PhraseError'
import { PluginPage } from './PluginPage'
import { useHomeScreenPlugin } from './useHomeScreenPlugin'

const addressMissing = new PhraseError('home_screen_without_page', 'Invalid HomeScreen Url')

/** The outside page that a tenant shows in place of the home page. */
export const HomeScreen = () => <PluginPage plugins={useHomeScreenPlugin().data} addressMissing={addressMissing} />
