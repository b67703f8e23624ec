import { faBullhorn } from '@fortawesome/free-solid-svg-icons/faBullhorn'
import { faBullseye } from '@fortawesome/free-solid-svg-icons/faBullseye'
import { faUsersGear } from '@fortawesome/free-solid-svg-icons/faUsersGear'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { formTypeIconMap } from '~/_views/FormBuilder/FormList/formTypeIconMap'

/** By the template's name. Others have no icon. */
export const IconMap: Partial<Record<string, IconDefinition>> = {
  Discussion: formTypeIconMap.discussion,
  Training: formTypeIconMap.training,
  Policy: formTypeIconMap.policy,
  'Event Scheduling': formTypeIconMap.event,
  'Non-RSVP Events': formTypeIconMap.event_vo,
  'Help Desk': formTypeIconMap.help_desk,
  'Video Library': formTypeIconMap.video,
  Task: formTypeIconMap.task,
  Announcements: faBullhorn,
  'Document Library': formTypeIconMap.policy,
  'Group Tasks': faUsersGear,
  'Audience Targeting': faBullseye,
}
