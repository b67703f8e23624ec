/*
 * Offers three selects for what a room shows at first: the display of its post list, its dashboard
 * and its view on mobiles. The current values come from the form state, while the choices are
 * handed in with the context and passed through by the first function. Each select dispatches an
 * action of its own and turns the value into a string, as the state expects. The dashboard may be
 * missing in the state; it then becomes an empty text and the placeholder shows.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { roomField } from '~/_components/Room/Form/roomField'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import type { useRoomHelper } from '~/_components/Room/RoomHelper/useRoomHelper'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * Taken from the helper's return type, so these lists keep the shape in which useRoomHelper makes
 * them.
 */
type Choices = Pick<ReturnType<typeof useRoomHelper>, 'postListOptions' | 'dashboardOptions' | 'mobileViewOptions'>

/** What a room opens with. */
export const PostListDashboard = roomField(
  ({ state, postListOptions, dashboardOptions, mobileViewOptions }: RoomFieldContext & Choices) => ({
    postList: state.defaultPostListOption,
    dashboard: state.defaultDashboardOption ?? '',
    mobileView: state.defaultMobileViewOption,
    postListOptions,
    dashboardOptions,
    mobileViewOptions,
  }),
  ({ postList, dashboard, mobileView, postListOptions, dashboardOptions, mobileViewOptions, dispatch }) => (
    <Column gap={1}>
      <Select
        label={<Translate id="post_list_display" />}
        options={postListOptions}
        value={postList}
        onChange={({ target }) => dispatch({ type: 'setDefaultPostListOption', value: `${target.value}` })}
      />
      <Select
        label={<Translate id="default_room_dashboard" />}
        options={dashboardOptions}
        placeholder={useTranslate({ id: 'details_select' })} // what a room shows that says nothing
        value={dashboard}
        onChange={({ target }) => dispatch({ type: 'setDefaultDashboardOption', value: `${target.value}` })}
      />
      <Select
        label={<Translate id="default_mobile_view" />}
        options={mobileViewOptions}
        value={mobileView}
        onChange={({ target }) => dispatch({ type: 'setDefaultMobileViewOption', value: `${target.value}` })}
      />
    </Column>
  ),
)
