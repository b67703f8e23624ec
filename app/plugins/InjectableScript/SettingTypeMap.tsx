import type { ComponentType } from 'react'
import { Translate } from '~/_translate/Translate'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import type { InjectableTypes } from './InjectableTypes'

const IntercomChatSettings = () => <OptionInput name="intercomAppId" label={<Translate id="intercom_app_id" />} />
const PixelSettings = () => <OptionInput name="pixelId" label={<Translate id="pixel_id" />} />
const AdTaxiSettings = () => <OptionInput name="siteId" label={<Translate id="site_id" />} />
const UpscopeSettings = () => <OptionInput name="upscopeId" label={<Translate id="upscope_id" />} />
const SkyslopeSettings = () => <OptionInput name="clientId" label={<Translate id="client_id" />} />
const GenericUrlSettings = () => (
  <>
    <OptionInput name="url" label={<Translate id="url" />} />
    <OptionInput name="tagId" label={<Translate id="script_tag_id" />} />
  </>
)
const WIPPlaceholder = () => <>[WIP]</>

export const SettingTypeMap: Record<InjectableTypes, ComponentType> = {
  intercomChat: IntercomChatSettings,
  facebookPixel: PixelSettings,
  googlePixel: PixelSettings,
  adTaxi: AdTaxiSettings,
  upscope: UpscopeSettings,
  skyslope: SkyslopeSettings,
  genericUrl: GenericUrlSettings,
  wip: WIPPlaceholder,
}
