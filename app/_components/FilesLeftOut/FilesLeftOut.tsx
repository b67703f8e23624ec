import { Translate } from '~/_translate/Translate'

/** Says which files the end of the session has kept from where they belong. */
export const FilesLeftOut = ({ names }: { names: readonly string[] }) => (
  <Translate
    id="comment_files_left_out"
    defaultText="The file “%{names}” wasn’t kept while you were signed out. Please choose it again. |||| These files weren’t kept while you were signed out: %{names}. Please choose them again."
    extraProps={{ smart_count: names.length, names: names.join(', ') }}
  />
)
