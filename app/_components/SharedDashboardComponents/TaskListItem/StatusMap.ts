import { ProgressBar } from './ProgressBar'
import { Status } from './Status'

/** Whoever has a task completes it; those of a group are done by everybody. */
export const StatusMap = { task: Status, groupTask: ProgressBar }
