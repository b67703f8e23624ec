/*
 * Shows an address as text that can be copied.
 */
import { styled, T5 } from 'kits/settings-theme/themeIndex'
import { PreFormattedWithCopy } from '~/_components/PreFormattedWithCopy/PreFormattedWithCopy'
import { Translate } from '~/_translate/Translate'

/**
 * The width is capped at 18.75rem, which is 300px at a root font size of 16px, so a long address
 * wraps.
 */
const Frame = styled(T5)({ maxWidth: '18.75rem' })

/** The address that brings mails into a folder. */
export const FolderAddress = ({ email }: { email: string }) => (
  <Frame as="div">
    <PreFormattedWithCopy text={email} wraps copiedText={<Translate id="copied_to_clipboard" />} />
  </Frame>
)
