import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { SaveButton } from '~/_components/RecordForm/FormEnd'
import { Translate } from '~/_translate/Translate'
import { usePersonalHomefeedAppsSettings } from './PersonalHomefeedAppsSettingsContextProvider'

export function SavePersonalHomefeedAppsButton() {
  const { form } = usePersonalHomefeedAppsSettings()
  return (
    <SaveButton
      form={form}
      leftIcon={faFloppyDisk}
      rightIcon={null}
      savedText={<Translate id="updated_personal_homefeed_apps" />}
    />
  )
}
