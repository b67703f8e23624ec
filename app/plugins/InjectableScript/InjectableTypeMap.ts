import type { ComponentType } from 'react'
import type { InjectableTypes } from './InjectableTypes'
import { AdTaxi } from './kinds/AdTaxi'
import { FacebookPixel } from './kinds/FacebookPixel'
import { GenericUrl } from './kinds/GenericUrl'
import { GooglePixel } from './kinds/GooglePixel'
import { IntercomChat } from './kinds/IntercomChat'
import { Skyslope } from './kinds/Skyslope'
import { Upscope } from './kinds/Upscope'
import type { ScriptKindProps } from './ScriptKindProps'

export const InjectableTypeMap: Record<Exclude<InjectableTypes, 'wip'>, ComponentType<ScriptKindProps>> = {
  intercomChat: IntercomChat,
  facebookPixel: FacebookPixel,
  googlePixel: GooglePixel,
  adTaxi: AdTaxi,
  upscope: Upscope,
  genericUrl: GenericUrl,
  skyslope: Skyslope,
}
