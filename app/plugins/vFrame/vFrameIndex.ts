export { useVFrame } from './useVFrame'
export { type HeaderUpdateMessage, VFrameAction } from './VFrameAction'
