/*
 * Draws the form in which a profile is edited: buttons for the images, the two names, the custom
 * fields, the alias, and the buttons to cancel and save. The names live in the form from
 * `useProfileContext`; inputs read them from there and send each keystroke back through
 * `dispatch`. `RecordFields` and `FormEnd` get that same form, so they work on the values that the
 * inputs change. The alias keeps its own draft and is saved separately.
 */
import { Input } from 'kits/form-controls/Input'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { generatePath } from 'react-router'
import { Card } from '~/_components/FormElements/Card'
import { EditImagesButtons } from '~/_components/IconCoverComponent'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { FormEnd } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { routes } from '~/navigation/routes'
import { ProfileActionType } from '../changeProfileForm'
import { useProfileContext } from '../ProfileContext'
import { useIsLeavingProfile } from '../useIsLeavingProfile'
import { CancelProfileButton } from './CancelProfileButton'
import { CustomFieldUserProfileInput } from './CustomFieldUserProfileInput'
import { EditUserAlias } from './EditUserAlias'
import { ResetProfileBanner, ResetProfileImage, SelectBannerImage, SelectProfileImage } from './ProfileImages'
import { SaveProfileButton } from './SaveProfileButton'
import { useProfileFields } from './useProfileFields'

/**
 * Made once, outside the component: a styled component created at each render would be a new type
 * to React, which would mount the inputs afresh and lose the focus.
 */
const Fields = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
})
/**
 * Also kept outside, so that `RecordFields` gets the same object at each render.
 */
const title = { id: 'profile' }

/** The form of a member's profile. */
export default function ProfileEditor({ user }: { user: MemberProfile }) {
  const { form, dispatch } = useProfileContext()
  // Reads the names from the form's values and not from `user`, so the inputs show what has been
  // typed but not yet saved.
  const { firstName, lastName } = useStore(form, ({ values: { firstName, lastName } }) => ({ firstName, lastName }))
  // With no fields to draw, `ReadFailure` takes their place and gets `error` and `refetch` for
  // another try. The names and the alias stay where they are meanwhile.
  const { fields, error, refetch } = useProfileFields(user)
  const isLeaving = useIsLeavingProfile()
  // Path parameters are strings, hence the template: member 15 goes in as `15` in text.
  const formPath = generatePath(routes.profile, { userId: `${user.id}` })
  return (
    <>
      <ShowHideWrapper id="profile-edit-images-buttons">
        <EditImagesButtons
          uploadIconComponent={<SelectProfileImage userId={user.id} />}
          uploadCoverComponent={<SelectBannerImage userId={user.id} />}
          resetIconComponent={<ResetProfileImage user={user} />}
          resetCoverComponent={<ResetProfileBanner user={user} />}
        />
      </ShowHideWrapper>
      <Card>
        <RecordFields form={form} title={title} formPath={formPath} isLeaving={isLeaving}>
          <Fields>
            <Input
              autoFocus
              label={<Translate id="first_name" />}
              value={firstName}
              onChange={({ target }) => dispatch({ type: ProfileActionType.setFirstName, firstName: target.value })}
            />
            <Input
              label={<Translate id="last_name" />}
              value={lastName}
              onChange={({ target }) => dispatch({ type: ProfileActionType.setLastName, lastName: target.value })}
            />
            {fields.map((field) => (
              <CustomFieldUserProfileInput key={field.id} field={field} user={user} />
            ))}
            {!fields.length && <ReadFailure error={error} onRetry={refetch} />}
            <EditUserAlias user={user} />
          </Fields>
        </RecordFields>
        <FormEnd form={form}>
          <CancelProfileButton />
          <SaveProfileButton />
        </FormEnd>
      </Card>
    </>
  )
}
