import { lazyPart } from 'kits/loaders/lazyPart'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useProfileContext } from '../ProfileContext'
import { TopLabel } from '../TopLabel'
import { ProfileFormContents } from './ProfileFormContents'
import { ProfileIconCoverComponent } from './ProfileIconCoverComponent'
import { ProfileSections } from './ProfileSections'
import { ScrollToBadgesContextProvider } from './ScrollToBadgesContext'

/** As wide as the cover's buttons reach. */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '26rem',
  margin: '0 auto',
  padding: '0.5rem 0.5rem 2rem',
})

/** Loads the controls of fields, the pickers and the editor: whoever only reads needs none of them. */
const ProfileEditor = lazyPart(() => import('./ProfileEditor'), <FormLoader />)

/** Who a member is; the same page turns into the form for those who may change it. */
export function ProfileDetails({ user }: { user: MemberProfile }) {
  const { mode } = useProfileContext()
  const isEdited = mode === 'edit'
  return (
    <ScrollToBadgesContextProvider>
      <Column>
        <div>
          {isEdited && <TopLabel label={<Translate id="profile" />} />}
          <ProfileIconCoverComponent user={user} />
        </div>
        {isEdited ? (
          <ProfileEditor user={user} />
        ) : (
          <>
            <ProfileFormContents user={user} />
            <ProfileSections user={user} />
          </>
        )}
      </Column>
    </ScrollToBadgesContextProvider>
  )
}
