import { ApolloLink } from '@apollo/client'
import { once } from 'es-toolkit'
import { BehaviorSubject, finalize, first, mergeMap, race, timer } from 'rxjs'

/** These complete tasks and lessons. */
const completing = ['PublishPost', 'setViewerInput']

/** What is left to do, and how far somebody is with their lessons. */
const lists = [
  ...['GetTasksAssignedToMe', 'GetTasksCreatedByMe', 'GetTasksAssignedToUser', 'GetMyTeamTasks'],
  ...['GetRoomTaskDashboard', 'GetMyTrainingPaginated', 'GetMyTrainingProgress'],
]

/** In ms. */
const PATIENCE = 10_000

const underWay = new BehaviorSubject(0)
const count = (step: 1 | -1) => underWay.next(underWay.value + step)

/**
 * Who leaves a task at once is to find it complete in the list, which waits for that; but not for a server that doesn't
 * answer.
 */
export const completionLink = new ApolloLink((operation, forward) => {
  const { operationName = '' } = operation
  if (lists.includes(operationName))
    return race(underWay.pipe(first((count) => count === 0)), timer(PATIENCE)).pipe(mergeMap(() => forward(operation)))
  if (!completing.includes(operationName)) return forward(operation)
  count(1)
  const end = once(() => count(-1))
  setTimeout(end, PATIENCE) // else each list would wait for it anew
  return forward(operation).pipe(finalize(end))
})
