import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { Column, styled, T4, TextBody } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { Translate } from '~/_translate/Translate'
import { useDefaultAppLogo } from '~/graphql/hooks/images/query/useDefaultAppLogo'
import { EmailTemplate } from './EmailTemplate'
import { NewsletterButtons } from './NewsletterButtons'
import { NewsletterLabel } from './NewsletterLabel'
import { NewsletterRooms } from './NewsletterRooms'
import {
  NewsletterSettingsContextProvider,
  type NewsletterToEdit,
  useNewsletterSettingsContext,
} from './NewsletterSettingsContext'
import { NewsletterTimeSettings } from './NewsletterTimeSettings'

const Box = styled('div')({
  boxSizing: 'border-box',
  width: '50rem',
  maxWidth: 'calc(100vw - 3rem)',
  maxHeight: '80vh',
  overflowY: 'auto',
  padding: '0 1rem 1rem',
})
const Head = styled('div')(({ theme }) => ({
  position: 'sticky',
  top: 0,
  zIndex: 4, // over the fields that scroll below it
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  margin: '0 -1rem 1rem',
  padding: '1rem 2rem 1rem 1rem', // the disc that closes the dialog covers its corner
  borderBottom: `1px solid ${theme.color.neutral[100]}`,
  background: theme.color.white,
  '& ~ *, & ~ * *': { scrollMarginTop: '8.5rem' }, // what gets the focus comes out from behind it
}))

/** When the newsletter is sent, as it is written now. */
function NewsletterName() {
  const { form } = useNewsletterSettingsContext()
  const settings = useStore(form, ({ values }) => values.settings)
  return (
    <TextBody as="div">
      <NewsletterLabel newsletter={{ settings }} />
    </TextBody>
  )
}

function Settings({ closeModal, titleId }: ModalBodyProps) {
  const { form } = useNewsletterSettingsContext()
  return (
    <Box>
      <Head>
        <div>
          <T4 as="h2" id={titleId}>
            <Translate id="newsletter_settings" />
          </T4>
          <NewsletterName />
        </div>
        <NewsletterButtons onSaved={closeModal} />
      </Head>
      <RecordFields form={form}>
        <Column gap={1}>
          <NewsletterRooms />
          <NewsletterTimeSettings />
          <EmailTemplate />
        </Column>
      </RecordFields>
    </Box>
  )
}

/** Makes a digest newsletter, or changes one: which posts it brings, when it is sent and what it looks like. */
export default function NewsletterSettingsModalBody({ newsletter, room, ...modal }: ModalBodyProps & NewsletterToEdit) {
  const [ownLogo] = useState(useAppSettings().app_logo) // a change of it must not take away what is being written
  const { logo, loading } = useDefaultAppLogo({ skip: !!newsletter || !!ownLogo })
  if (loading && !logo)
    return (
      <Box>
        <FormLoader />
      </Box>
    )
  return (
    <NewsletterSettingsContextProvider newsletter={newsletter} room={room} appLogo={ownLogo || logo || ''}>
      <Settings {...modal} />
    </NewsletterSettingsContextProvider>
  )
}
