import { enumeration } from '~/types/enumeration'

/** The kinds of outside scripts; "wip" stands for a plugin that has none yet. */
export const InjectableTypes = enumeration(
  'intercomChat',
  'facebookPixel',
  'googlePixel',
  'adTaxi',
  'upscope',
  'genericUrl',
  'skyslope',
  'wip',
)
export type InjectableTypes = keyof typeof InjectableTypes
