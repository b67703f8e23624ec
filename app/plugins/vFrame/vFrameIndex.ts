import { enumeration } from '~/types/enumeration'

export const VFrameAction = enumeration('headerUpdate')
