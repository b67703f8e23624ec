export { START_SYNC } from './mutations/startSync'
export { GET_SYNC_CONFIGS } from './query/getSyncConfigs'
export { GET_SYNC_JOB_STATUS } from './query/getSyncJobStatus'
