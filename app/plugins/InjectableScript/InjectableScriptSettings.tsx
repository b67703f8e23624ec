import { ownValue } from 'kits/react-tools/ownValue'
import { Translate } from '~/_translate/Translate'
import { OptionSelect } from '~/plugins/PluginSettings/OptionSelect'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { InjectableTypes } from './InjectableTypes'
import { SettingTypeMap } from './SettingTypeMap'

const InjectableTypesOptions = [
  { label: <Translate id="intercom_chat" />, value: InjectableTypes.intercomChat },
  { label: <Translate id="facebook_pixel" />, value: InjectableTypes.facebookPixel },
  { label: <Translate id="google_pixel" />, value: InjectableTypes.googlePixel },
  { label: <Translate id="ad_taxi" />, value: InjectableTypes.adTaxi },
  { label: <Translate id="upscope" />, value: InjectableTypes.upscope },
  { label: <Translate id="skyslope" />, value: InjectableTypes.skyslope },
  { label: <Translate id="url" />, value: InjectableTypes.genericUrl },
]

function Editor() {
  const { options } = usePluginSettings()!
  const type = options.type || InjectableTypes.wip
  const TypeSettings = ownValue(SettingTypeMap, type)
  return (
    <>
      <OptionSelect name="type" label={<Translate id="type" />} choices={InjectableTypesOptions} />
      {TypeSettings && <TypeSettings />}
    </>
  )
}

export const InjectableScriptSettings = withUpdatePluginSettingsWrapper(Editor)
