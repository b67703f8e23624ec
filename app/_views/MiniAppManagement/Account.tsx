/*
 * Lets the user choose a hosting account and writes the choice to the shared context, from which
 * it is also read back. While the accounts load, or if their read fails, the select stays in place
 * but is locked unless an account is chosen already; a failure adds a retry below. Only a list
 * that has arrived empty, with nothing chosen, gives way to the note that there is no account.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { Card } from '~/_components/FormElements/Card'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useMiniAppAccounts } from '~/graphql/hooks/miniApps/query/useMiniAppAccounts'
import { CreateAccountButton } from './CreateAccountButton'
import { useMiniAppContext } from './MiniAppContext'

/**
 * Does not grow beyond 28rem and shrinks to 16rem, or to the full width where that is less.
 */
const Picker = styled('div')({ flex: '0 1 28rem', minWidth: 'min(100%, 16rem)' })

/** Chooses the account whose apps show, or connects another one. */
export function Account() {
  const { selectedAccount, setSelectedAccount } = useMiniAppContext()
  const { data: accounts, error, refetch } = useMiniAppAccounts()
  // A new array even when accounts exist, so the push below does not alter the data of the query.
  // If the list has only account 3 and 8 is chosen, the options are 3 and a '…' for 8, until a
  // later list brings its name.
  const options = accounts?.map(({ id, name }) => ({ value: id, label: name })) ?? []
  // a new one is chosen before the list has its name
  if (selectedAccount && !options.some(({ value }) => value === selectedAccount))
    options.push({ value: selectedAccount, label: '…' })
  return (
    <Section>
      <Card>
        {accounts && !options.length ? (
          <NoItemsInList
            labelId="no_mini_app_accounts"
            defaultText="There is no hosting account that you look after. Administrators of the organisation can connect one."
          >
            <CreateAccountButton />
          </NoItemsInList>
        ) : (
          <Row align="end" wrap>
            <Picker>
              <Select
                label={<Translate id="select_or_create_account" />}
                options={options}
                value={selectedAccount}
                locked={!options.length}
                onChange={({ target }) => setSelectedAccount(target.value as number)}
              />
            </Picker>
            <CreateAccountButton />
          </Row>
        )}
        <ReadFailure error={error} onRetry={refetch} />
      </Card>
      {!selectedAccount && !!options.length && (
        <NoItemsInList labelId="choose_mini_app_account" defaultText="Choose an account to see its mini apps" />
      )}
    </Section>
  )
}
