import { Translate } from '~/_translate/Translate'
import { PluginTarget } from '~/graphql/hooks/plugins/query/usePlugins'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { OptionSelect } from '~/plugins/PluginSettings/OptionSelect'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'

const LabelIdMap = { roomId: 'room_id', formId: 'form_id' }
const choices = [
  { value: PluginTarget.allPosts, label: <Translate id="all_posts" /> },
  { value: PluginTarget.roomId, label: <Translate id={LabelIdMap.roomId} /> },
  { value: PluginTarget.formId, label: <Translate id={LabelIdMap.formId} /> },
]

/** Which posts a plugin is for. */
export function TargetSettings() {
  const { type } = usePluginSettings()!.options
  return (
    <>
      <OptionSelect
        name="type"
        label={<Translate id="visible_on" />}
        choices={choices}
        whenAbsent={PluginTarget.allPosts}
      />
      {(type === PluginTarget.roomId || type === PluginTarget.formId) && (
        <OptionInput
          key={type}
          name={type}
          label={<Translate id={LabelIdMap[type as keyof typeof LabelIdMap]} />}
          placeholder="0"
        />
      )}
    </>
  )
}
