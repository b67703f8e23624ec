import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'

/** Some elements find a field only under the name of its type. This says what is missing under another name. */
export const ownNameNotes: Partial<Record<string, ReactNode>> = {
  event_datetime: (
    <Translate
      id="event_field_name_note"
      defaultText="Under this name the event won’t show in calendars. They only know “event_datetime”."
    />
  ),
  viewer_input: (
    <Translate
      id="answer_field_name_note"
      defaultText="Under this name readers’ answers won’t show. They are only kept for “viewer_input”."
    />
  ),
  alt_post_id: (
    <Translate
      id="alt_post_id_name_note"
      defaultText="Under this name posts can’t be prerequisites of others. These are only found by “alt_post_id”."
    />
  ),
}
