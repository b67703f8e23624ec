import { styled } from 'kits/settings-theme/themeIndex'
import { StyledBorderLessContainer } from '~/_components/Modals/StyledBorderLessContainer'
import { UserSettings } from '~/_components/Profile/profileIndex'
import { Translate } from '~/_translate/Translate'

/** High from the start, so that nothing jumps as tabs are changed. */
const Container = styled(StyledBorderLessContainer)({ height: 'calc(100vh - 15rem)' })

export const UserProfileModalBody = ({ userId, titleId }: { userId: number; titleId?: string }) => (
  <Container>
    <span hidden id={titleId}>
      <Translate id="profile" defaultText="Profile" />
    </span>
    <UserSettings userId={userId} isTabInAddress={false} />
  </Container>
)
export { UserProfileModalBody as default }
