import { upperFirst } from 'es-toolkit/string'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useFreshShowHideSetting } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { RuleForm } from './RuleForm'

/** The skeletons stand where the fields will, with room for captions and button. */
const Fields = styled('div')({ display: 'flex', flexDirection: 'column', gap: '2.5rem', padding: '1.5rem 0 3.5rem' })

const nameOf = (id: string) => id.split('-').map(upperFirst).join(' ')

const notLoaded = new PhraseError('rule_not_loaded', 'The present rule could not be loaded.')

interface ShowHideModalBodyProps extends ModalBodyProps {
  /** The element's. */
  id: string
}

/** Edits the rule of one element, from how the server has it now: others may have changed it since the page was opened. */
export function ShowHideModalBody({ id, closeModal }: ShowHideModalBodyProps) {
  const { loading, error, data: rule, refetch } = useFreshShowHideSetting({ name: id })
  /** What has been entered stays, also while the rules are asked for again. */
  const [isEdited, setEdited] = useState(false)
  if (!isEdited && !loading && !error) setEdited(true)
  return (
    <BodyColumn>
      <T6>Component: "{nameOf(id)}"</T6>
      {isEdited ? (
        <RuleForm id={id} rule={rule} closeModal={closeModal} />
      ) : error ? (
        <>
          <ErrorMessageBox error={notLoaded} />
          <Button
            tertiary
            withBorder
            width="fit-content"
            text={<Translate id="try_again" />}
            onClick={() => refetch().catch(() => {})}
          />
        </>
      ) : (
        <Fields>
          <ContentLoader width="100%" height="2.5rem" />
          <ContentLoader width="100%" height="2.5rem" />
          <ContentLoader width="100%" height="11.5rem" />
        </Fields>
      )}
    </BodyColumn>
  )
}
