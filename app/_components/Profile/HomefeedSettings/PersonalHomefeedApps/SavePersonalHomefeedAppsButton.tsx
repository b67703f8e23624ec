import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { SaveRecordButton } from '~/_components/RecordForm/SaveRecordButton'
import { Translate } from '~/_translate/Translate'
import { usePersonalHomefeedAppsSettings } from './PersonalHomefeedAppsSettingsContextProvider'

export function SavePersonalHomefeedAppsButton() {
  const { form } = usePersonalHomefeedAppsSettings()
  return (
    <SaveRecordButton
      form={form}
      text={<Translate id="save" />}
      leftIcon={faFloppyDisk}
      savedText={<Translate id="updated_personal_homefeed_apps" />}
    />
  )
}
