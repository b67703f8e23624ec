import { lazyPart } from 'kits/loaders/lazyPart'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useProfileContext } from '../ProfileContext'
import { TopLabel } from '../TopLabel'
import { ProfileColumn } from './ProfileColumn'
import { ProfileFormContents } from './ProfileFormContents'
import { ProfileIconCoverComponent } from './ProfileIconCoverComponent'
import { ProfileSections } from './ProfileSections'
import { ScrollToBadgesContextProvider } from './ScrollToBadgesContext'

/** Loads the controls of fields, the pickers and the editor: whoever only reads needs none of them. */
const ProfileEditor = lazyPart(() => import('./ProfileEditor'), <FormLoader />)

/** Who a member is; the same page turns into the form for those who may change it. */
export function ProfileDetails({ user }: { user: MemberProfile }) {
  const { mode } = useProfileContext()
  const isEdited = mode === 'edit'
  return (
    <ScrollToBadgesContextProvider>
      <ProfileColumn>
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
      </ProfileColumn>
    </ScrollToBadgesContextProvider>
  )
}
