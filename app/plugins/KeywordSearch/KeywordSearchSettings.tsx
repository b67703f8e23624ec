import { Radio } from '~/_components/Radio/Radio'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { KeywordSearchListItemType } from './KeywordSearchListItemType'

const listItemTypesOptions = [
  { value: KeywordSearchListItemType.classic, label: 'Classic' },
  { value: KeywordSearchListItemType.minimal, label: 'Minimal' },
]

function Editor() {
  const { options, setOption } = usePluginSettings()!
  return (
    <Radio
      label="List item display types"
      options={listItemTypesOptions}
      value={options.listItemType ?? KeywordSearchListItemType.minimal}
      onChange={(_, value) => setOption({ name: 'listItemType', value })}
    />
  )
}

export const KeywordSearchSettings = withUpdatePluginSettingsWrapper(Editor)
