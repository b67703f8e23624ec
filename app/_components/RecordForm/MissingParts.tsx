/*
 * Draws one message for each kind of thing that could not be restored with a form's changes. The
 * kinds serve as keys, so a kind may stand in `missing` only once; an empty list draws nothing.
 */
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import type { ReactElement } from 'react'
import { Translate } from '~/_translate/Translate'
import type { MissingPart } from './leftChanges'

/**
 * The `Record` type demands a sentence for every `MissingPart`: a new kind in `leftChanges`
 * doesn't compile until it has one here. The elements are made once and shared by all forms.
 */
const sentences: Record<MissingPart, ReactElement> = {
  files: <Translate id="files_left_out" defaultText="Files weren’t kept while you were away. Please add them again." />,
  secrets: (
    <Translate
      id="secrets_left_out"
      defaultText="Keys and passwords weren’t kept while you were away. Please enter them again."
    />
  ),
  answer: (
    <Translate
      id="answer_left_out"
      defaultText="The connection was lost while this was being created. Please check whether it’s there already before you save it again."
    />
  ),
  unreadable: (
    <Translate
      id="unreadable_left_out"
      defaultText="What you hadn’t finished entering wasn’t kept while you were away. Please enter it again."
    />
  ),
}

/** Says what isn't back in a form whose changes have waited for its member. */
export const MissingParts = ({ missing }: { missing: MissingPart[] }) =>
  missing.map((part) => (
    <ErrorMessageBox key={part} role="status" style={{ marginBottom: '0.5rem' }}>
      {sentences[part]}
    </ErrorMessageBox>
  ))
