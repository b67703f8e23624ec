/** What a form's posts are for, of the types that the client offers. Forms have others too, of any text. */
export const formTypes = [
  'discussion',
  'task',
  'help_desk',
  'video',
  'event',
  'event_vo',
  'training',
  'policy',
  'pocket_listing',
  'speaker',
] as const
export type FormType = (typeof formTypes)[number]
