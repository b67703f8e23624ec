import { withProvider } from 'kits/react-tools/withProvider'
import { type FailureText, FailureTextContext } from 'kits/settings-theme/failureText'
import { type ReactNode, useCallback } from 'react'
import { useTranslation } from '~/_translate/TranslationContext'
import { failurePhrase } from './failurePhrase'

/** Has every toast, box and dialog tell failures in the member's language. */
export function FailureTextProvider({ children }: { children?: ReactNode }) {
  const { translate } = useTranslation()
  const failureText = useCallback<FailureText>(
    (failure) => {
      const phrase = failurePhrase(failure)
      return typeof phrase === 'string' ? phrase : translate(phrase.id, { _: phrase.defaultText, ...phrase.extraProps })
    },
    [translate],
  )
  return <FailureTextContext value={failureText}>{children}</FailureTextContext>
}

export const withFailureTextProvider = withProvider(FailureTextProvider)
