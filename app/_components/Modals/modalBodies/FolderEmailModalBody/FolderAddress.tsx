import { styled } from 'kits/settings-theme/themeIndex'
import { PreFormattedWithCopy } from '~/_components/PreFormattedWithCopy/PreFormattedWithCopy'
import { Translate } from '~/_translate/Translate'

const Frame = styled('div')({ maxWidth: '18.75rem', fontWeight: 700 })

/** The address that brings mails into a folder. */
export const FolderAddress = ({ email }: { email: string }) => (
  <Frame>
    <PreFormattedWithCopy text={email} wraps copiedText={<Translate id="copied_to_clipboard" />} />
  </Frame>
)
