import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { PostAlphaSortSelect } from './PostAlphaSortSelect'
import { RoomOptionGroup } from './RoomOptionGroup'
import { SettingCheckbox } from './SettingCheckbox'

/** The phrases of the options, by their names. */
const adminOptions = {
  doNotHideFromHomefeed: 'loop_option_home_feed_changable',
  doNotAllowLeaving: 'loop_members_unleavable',
  allowRoomOwnersToFeaturePosts: 'allow_room_owners_feature_posts',
}
const roomOptions = {
  subscribeAllMembers: 'loop_option_auto_sub_all',
  hidePostsFromHomefeed: 'loop_option_default_hide_from_home_feed',
  onlyOwnersPost: 'loop_option_only_owners_create',
  prohibitComments: 'loop_option_prohibit_comments',
  requestRoom: 'loop_option_request_loop',
  wiki: 'loop_option_wiki_room',
  preventOverlappingEvents: 'prevent_overlapping_events',
}

interface RoomOptionCheckboxesProps {
  context: RoomFieldContext
  isAdminOptionsVisible: boolean
}

/** What holds in the room, in groups: what the tenant's administrators decide, and what the owners do. */
export function RoomOptionCheckboxes({ context, isAdminOptionsVisible }: RoomOptionCheckboxesProps) {
  const draw = (options: Record<string, string>) =>
    Object.entries(options).map(([name, phrase]) => (
      <SettingCheckbox key={name} name={name} label={<Translate id={phrase} />} context={context} />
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
