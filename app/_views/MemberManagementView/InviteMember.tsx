/*
 * Opens the drawer for adding users twice over: by itself when the tab is mounted, and by the
 * button for those who have closed it or put something else there meanwhile.
 */
import { faUserPlus } from '@fortawesome/free-solid-svg-icons/faUserPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { TextBody } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { CardColumn } from '~/_components/FormElements/CardColumn'
import { Translate } from '~/_translate/Translate'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { RightDrawerType } from '~/navigation/RightDrawerType'

/** Invites people in the right drawer, which is open as long as this tab is, unless it shows something else. */
export function InviteMember() {
  // The assertion relies on a provider above; were the context null, this destructuring would
  // throw.
  const { bringToRightDrawer, toggleRightDrawer } = useDrawerContext()!
  // What the call returns becomes the effect's cleanup. Its identity must hold between renders, or
  // the effect would run again.
  useEffect(() => bringToRightDrawer(RightDrawerType.addUser), [bringToRightDrawer])
  return (
    <CardColumn>
      <Card>
        <TextBody>
          <Translate id="invite_hint" defaultText="Whoever you invite gets an email that leads to the sign-in." />
        </TextBody>
        <Button
          width="fit-content"
          text={<Translate id="invite" />}
          rightIcon={faUserPlus}
          onClick={toggleRightDrawer({ open: true, type: RightDrawerType.addUser })}
        />
      </Card>
    </CardColumn>
  )
}
