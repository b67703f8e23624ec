import { Translate } from '~/_translate/Translate'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { OptionSelect } from '~/plugins/PluginSettings/OptionSelect'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { SimpleIconPicker } from './SimpleIconPicker'
import { DEFAULT_LIKE_ICON, VisibilityType } from './useCustomLikeIconPlugin'
import { visibilityTypeOptions } from './visibilityTypeOptions'

function Editor() {
  const { options, setOption } = usePluginSettings()!
  return (
    <>
      <SimpleIconPicker
        selectedIcon={options.faIcon || DEFAULT_LIKE_ICON}
        onSelect={(value) => setOption({ name: 'faIcon', value })}
      />
      <OptionSelect name="visibility" label={<Translate id="which_rooms" />} choices={visibilityTypeOptions} />
      {options.visibility === VisibilityType.room && <OptionInput name="roomId" label={<Translate id="room_id" />} />}
    </>
  )
}

export const CustomLikeIconSettings = withUpdatePluginSettingsWrapper(Editor, (options) => ({
  ...options,
  visibility: options.visibility ?? VisibilityType.all,
}))
