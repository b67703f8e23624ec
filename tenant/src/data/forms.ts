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
