import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import type { CSSProperties } from 'react'
import { Translate } from '~/_translate/Translate'

/** Says which files the end of the session, or of the page, has kept from where they belong. */
export const FilesLeftOut = ({ names }: { names: readonly string[] }) => (
  <Translate
    id="comment_files_left_out"
    defaultText="The file “%{names}” didn’t arrive while you were away. Please choose it again. |||| These files didn’t arrive while you were away: %{names}. Please choose them again."
    extraProps={{ smart_count: names.length, names: names.join(', ') }}
  />
)

/** The same above or below the fields that they were chosen for. */
export const MissingFiles = ({ names, style }: { names: readonly string[]; style?: CSSProperties }) =>
  names.length > 0 && (
    <ErrorMessageBox role="status" style={style}>
      <FilesLeftOut names={names} />
    </ErrorMessageBox>
  )
