/*
 * Turns a short list of room templates into complete ones, once, when the module loads. A template
 * names only the settings in which it differs; the defaults of ordinary rooms supply the rest, and
 * the key of each folder's form is exchanged for the form itself.
 */
import { formOf } from './forms.ts'
import { defaultSettings, type RoomSettings } from './rooms.ts'

interface Template {
  name: string
  description: string
  /** Each with the key of its form. */
  folders: [name: string, form: string][]
  /**
   * Without it, the template has the default settings throughout.
   */
  settings?: Partial<RoomSettings>
}

/** What new rooms start with. Clients have a picture for each but the last, whose name is this tenant's own. */
const templates: Template[] = [
  { name: 'Discussion', description: 'Everybody writes and comments.', folders: [['General', 'discussion']] },
  {
    name: 'Announcements',
    description: 'Owners write, all others read.',
    folders: [['News', 'discussion']],
    settings: { onlyOwnersPost: true, prohibitComments: true, subscribeAllMembers: true },
  },
  {
    name: 'Group Tasks',
    description: 'Tasks and meetings of one team.',
    folders: [
      ['Tasks', 'task'],
      ['Meetings', 'event'],
    ],
  },
  {
    name: 'Event Scheduling',
    description: 'Dates that members accept or decline.',
    folders: [['Dates', 'event']],
    settings: { preventOverlappingEvents: true },
  },
  { name: 'Help Desk', description: 'Questions, until they are answered.', folders: [['Questions', 'help_desk']] },
  {
    name: 'Document Library',
    description: 'What everybody has to know, from A to Z.',
    folders: [['Documents', 'policy']],
    settings: { sortAlpha: 'titleAlphaAsc', wiki: true },
  },
  { name: 'Ship', description: 'News of one ship, and its log.', folders: [['Log', 'custom']] },
]

export const roomTemplates = templates.map(({ name, description, folders, settings }) => {
  // The template's settings are spread last, so they win over the defaults. `sortAlpha` is taken
  // out here and returned as `roomSort`: "Document Library" gets `titleAlphaAsc`, "Discussion"
  // keeps `default`, and neither has `sortAlpha` among its options.
  const { sortAlpha: roomSort, ...options } = { ...defaultSettings(), ...settings }
  return {
    name,
    description,
    options: { ...options, roomSort },
    folders: folders.map(([folder, form]) => ({ name: folder, form: formOf(form) })),
  }
})
