/*
 * Draws the yes-or-no options of a room as checkboxes in two groups, with the select for the order
 * of posts at the end of the second. Each entry of the tables below becomes a SettingCheckbox,
 * which reads and writes the option of that name through the context.
 */
import type { ReactNode } from 'react'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { PostAlphaSortSelect } from './PostAlphaSortSelect'
import { RoomOptionGroup } from './RoomOptionGroup'
import { SettingCheckbox } from './SettingCheckbox'

/** Options by their names. The labels are made once: a checkbox is drawn anew for another one. */
const adminOptions = {
  doNotHideFromHomefeed: <Translate id="loop_option_home_feed_changable" />,
  doNotAllowLeaving: <Translate id="loop_members_unleavable" />,
  allowRoomOwnersToFeaturePosts: <Translate id="allow_room_owners_feature_posts" />,
}
/**
 * A key has to be a name from defaultOptions. It travels on as a plain string, so the compiler
 * doesn't notice a misspelt one.
 */
const roomOptions = {
  subscribeAllMembers: <Translate id="loop_option_auto_sub_all" />,
  hidePostsFromHomefeed: <Translate id="loop_option_default_hide_from_home_feed" />,
  onlyOwnersPost: <Translate id="loop_option_only_owners_create" />,
  prohibitComments: <Translate id="loop_option_prohibit_comments" />,
  requestRoom: <Translate id="loop_option_request_loop" />,
  wiki: <Translate id="loop_option_wiki_room" />,
  preventOverlappingEvents: <Translate id="prevent_overlapping_events" />,
}

interface RoomOptionCheckboxesProps {
  context: RoomFieldContext
  /**
   * Hides the group only; the values of its options stay in the form.
   */
  isAdminOptionsVisible: boolean
}

/** What holds in the room, in groups: what the tenant's administrators decide, and what the owners do. */
export function RoomOptionCheckboxes({ context, isAdminOptionsVisible }: RoomOptionCheckboxesProps) {
  // Object.entries keeps the order in which the names are written, so the tables also set the
  // order on screen.
  const draw = (options: Record<string, ReactNode>) =>
    Object.entries(options).map(([name, label]) => (
      <SettingCheckbox key={name} name={name} label={label} context={context} />
    ))
  return (
    <>
      {isAdminOptionsVisible && <RoomOptionGroup titleId="admin_options">{draw(adminOptions)}</RoomOptionGroup>}
      <RoomOptionGroup titleId="loop_options">
        {draw(roomOptions)}
        <PostAlphaSortSelect context={context} />
      </RoomOptionGroup>
    </>
  )
}
