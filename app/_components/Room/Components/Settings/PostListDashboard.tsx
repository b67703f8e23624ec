import { Select } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import type { useRoomHelper } from '~/_components/Room/RoomHelper/useRoomHelper'
import { Translate } from '~/_translate/Translate'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })

interface PostListDashboardProps {
  context: RoomFieldContext &
    Pick<ReturnType<typeof useRoomHelper>, 'postListOptions' | 'dashboardOptions' | 'mobileViewOptions'>
}

/** What a room opens with. */
export function PostListDashboard({ context }: PostListDashboardProps) {
  const { state, dispatch, postListOptions, dashboardOptions, mobileViewOptions } = context
  return (
    <Column>
      <Select
        label={<Translate id="post_list_display" />}
        options={postListOptions}
        value={state.defaultPostListOption}
        onChange={({ target }) => dispatch({ type: 'setDefaultPostListOption', value: `${target.value}` })}
      />
      <Select
        label={<Translate id="default_room_dashboard" />}
        options={dashboardOptions}
        value={state.defaultDashboardOption ?? ''}
        onChange={({ target }) => dispatch({ type: 'setDefaultDashboardOption', value: `${target.value}` })}
      />
      <Select
        label={<Translate id="default_mobile_view" />}
        options={mobileViewOptions}
        value={state.defaultMobileViewOption}
        onChange={({ target }) => dispatch({ type: 'setDefaultMobileViewOption', value: `${target.value}` })}
      />
    </Column>
  )
}
