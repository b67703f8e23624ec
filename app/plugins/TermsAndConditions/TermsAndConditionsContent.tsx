import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { Button } from 'kits/buttons/buttonIndex'
import { HTMLContent } from 'kits/content/HTMLContent'
import { PageCover } from 'kits/react-tools/PageCover'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useAcceptTermsAndConditions } from '~/graphql/hooks/user/mutations/useAcceptTermsAndConditions'
import { useUserClientSettings } from '~/graphql/hooks/user/query/useUserClientSettings'

const Sheet = styled(PageCover)(({ theme: { color } }) => ({
  boxSizing: 'border-box',
  width: '100vw',
  maxWidth: 'none',
  height: '100dvh',
  maxHeight: 'none',
  padding: '1rem 1rem 2rem',
  border: 0,
  background: color.white,
  color: color.neutral[600],
  animation: 'terms-appear 500ms',
  '@keyframes terms-appear': { from: { opacity: 0 } },
}))
const Text = styled('div')({ maxWidth: '42rem', margin: '0 auto 2rem', outline: 0 })
const Failure = styled(ErrorMessageBox)({ maxWidth: '42rem', margin: '0 auto 1rem' })
const AcceptButton = styled(Button)({ display: 'block', margin: '0 auto' })

interface TermsProps {
  htmlString: string
  onAnswer: (isAccepted: boolean) => void
}

function Terms({ htmlString, onAnswer }: TermsProps) {
  const { acceptTermsAndConditions, loading, error } = useAcceptTermsAndConditions()
  // The sheet goes once the server knows better: after an acceptance elsewhere, or one whose answer got lost.
  useUserClientSettings({ fetchPolicy: 'cache-and-network' })
  const accept = () =>
    acceptTermsAndConditions().then(
      ({ termsAndConditionsAccepted }) => onAnswer(!!termsAndConditionsAccepted),
      () => {}, // the sheet stays, and tells of it
    )
  return (
    <Sheet aria-label={useTranslate({ id: 'terms_and_conditions', defaultText: 'Terms and conditions' })}>
      {/* The first that can take the focus gets it: reading begins at the top, not at the button. */}
      <Text tabIndex={0}>
        <HTMLContent textContent={htmlString} />
      </Text>
      {!!error && <Failure error={error} />}
      <AcceptButton
        width="fit-content"
        text={<Translate id="accept" defaultText="Accept" />}
        rightIcon={faArrowRight}
        disabled={loading}
        onClick={accept}
      />
    </Sheet>
  )
}

/** Covers the client until the member has accepted the terms. */
export default function TermsAndConditionsContent({ htmlString }: { htmlString: string }) {
  const { loading, data } = useUserClientSettings()
  const [isAccepted, setIsAccepted] = useState(false) // the settings may be out of reach, and say nothing of it
  if (loading || isAccepted || data.termsAndConditionsAccepted) return null
  return <Terms htmlString={htmlString} onAnswer={setIsAccepted} />
}
