import { styled } from 'kits/settings-theme/themeIndex'
import { StyledBorderLessContainer } from '~/_components/Modals/StyledBorderLessContainer'
import { UserSettings } from '~/_components/Profile/profileIndex'
import { Translate } from '~/_translate/Translate'

/** As high as it may be from the start, so that nothing jumps as tabs are changed. */
const Container = styled(StyledBorderLessContainer)({ height: '100dvh' })

export const UserProfileModalBody = ({ userId, titleId }: { userId: number; titleId?: string }) => (
  <Container>
    <span hidden id={titleId}>
      <Translate id="profile" defaultText="Profile" />
    </span>
    <UserSettings userId={userId} isTabInAddress={false} />
  </Container>
)
export { UserProfileModalBody as default }
