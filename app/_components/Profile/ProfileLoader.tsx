/*
 * Shows a spinner with a translated text while a profile loads.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { Translate } from '~/_translate/Translate'

export const ProfileLoader = () => (
  <Loader size={40} isRelative text={<Translate id="loading_profile" defaultText="Loading profile" />} />
)
