import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { Button } from 'kits/buttons/buttonIndex'
import { decodeReferences } from 'kits/content/decodeReferences'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { screenOnly, styled } from 'kits/settings-theme/themeIndex'

const ScreenButton = styled(Button)(screenOnly)

interface PostShareButtonContentProps {
  /** As it is stored. */
  title: string
  /** Where people outside can read the post. */
  address: string
}

export default function PostShareButtonContent({ title, address }: PostShareButtonContentProps) {
  const mail = () =>
    openExternal(`mailto:?subject=${encodeURIComponent(decodeReferences(title))}&body=${encodeURIComponent(address)}`)
  return (
    <ScreenButton
      type="button"
      tertiary
      withBorder
      width="fit-content"
      text="Email to client"
      rightIcon={faEnvelope}
      onClick={mail}
    />
  )
}
