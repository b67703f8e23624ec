/** The forms, each with a type of its own; the settings name the first two by their ids. */
const types = [
  'profile',
  'private_message',
  'post',
  'discussion',
  'task',
  'help_desk',
  'ticketing',
  'video',
  'event',
  'event_vo',
  'training',
  'policy',
  'pocket_listing',
  'speaker',
  'custom',
]

export const formOf = (type: string) => ({ id: types.indexOf(type) + 1, type })

/** How far a post of such a type can be; the first is that of a new one. */
export const statuses: Record<string, string[]> = {
  task: ['Not started', 'In progress', 'Pending approval', 'Incomplete', 'Completed'],
  training: ['Not started', 'In progress', 'Completed'],
  help_desk: ['Pending approval', 'In progress', 'Closed'],
  ticketing: ['Pending approval', 'In progress', 'Closed'],
  event: ['No response', 'Attending', 'Not attending'],
  event_vo: ['No response', 'Attending'],
  policy: ['Unacknowledged', 'Accepted'],
  pocket_listing: ['Pocket Listing'],
}
