import { PreFormattedWithCopy } from '~/_components/PreFormattedWithCopy/PreFormattedWithCopy'
import { Translate } from '~/_translate/Translate'
import { CopiedValues } from './dialogParts'
import type { MiniAppDialogProps } from './MiniAppDialogProps'

/** Phrases, and the fields of the database that they name. */
const fields = {
  url: 'database_url',
  port: 'database_port',
  username: 'username',
  password: 'password',
  database_name: 'database_name',
}

/** How to reach the database of a mini app. */
export default function MiniappDatabaseCredentials({ app, closeModal }: MiniAppDialogProps) {
  const database = app.metadata?.mysql_database_info
  return (
    <CopiedValues closeModal={closeModal}>
      {Object.entries(fields).map(([phrase, field]) => (
        <PreFormattedWithCopy
          key={field}
          label={<Translate id={phrase} />}
          text={String(database?.[field] ?? '')}
          isPassword={field === 'password'}
        />
      ))}
    </CopiedValues>
  )
}
