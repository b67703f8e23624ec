import { Translate } from '~/_translate/Translate'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { OptionSelect } from '~/plugins/PluginSettings/OptionSelect'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { ShowOnPostType } from './WhoViewedDownloader'

const ShowOnPostOptions = [
  { value: ShowOnPostType.all, label: <Translate id="all_posts" /> },
  { value: ShowOnPostType.roomId, label: <Translate id="by_room_id" /> },
]

function Editor() {
  const { showOnPost } = usePluginSettings()!.options
  return (
    <>
      <OptionSelect
        name="showOnPost"
        label={<Translate id="visible_on" />}
        choices={ShowOnPostOptions}
        whenAbsent={ShowOnPostType.all}
      />
      <OptionInput name="modalLabel" label={<Translate id="modal_label" />} />
      {showOnPost === ShowOnPostType.roomId && <OptionInput name="roomId" label={<Translate id="room_id" />} />}
    </>
  )
}

export const WhoViewedDownloaderSetting = withUpdatePluginSettingsWrapper(Editor)
