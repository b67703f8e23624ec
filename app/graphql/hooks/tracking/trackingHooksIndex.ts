export { useTrackPluginView } from './mutations/useTrackPluginView'
export { useTrackUserVideoViewTime } from './mutations/useTrackUserVideoViewTime'
