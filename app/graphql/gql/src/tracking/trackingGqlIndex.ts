export { TRACK_USER_VIDEO_VIEW_TIME } from './mutation/trackUserVideoViewTime'
