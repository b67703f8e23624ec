import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { test } from 'vitest'
import { FloatingActionIndicator, FloatingActionIndicatorContextProvider } from '~/_components/FloatingActionIndicator'
import { FormBuilder } from '.'

test('what was typed stays when a colleague has deleted the form', async () => {
  const tenant = createTenant()
  renderWithTenant(
    <FloatingActionIndicatorContextProvider>
      <Switch>
        <Route path="/forms/:formId">
          <FormBuilder />
        </Route>
      </Switch>
      <FloatingActionIndicator />
    </FloatingActionIndicatorContextProvider>,
    { tenant, start: `/forms/${tenant.data.forms[0]!.id}` },
  )
  await userEvent.type(await screen.findByRole('textbox', { name: 'Form name' }), ' of the dock')
  const save = await screen.findByRole('button', { name: 'Save' })
  tenant.reply('GetForm', { body: { data: { getForm: null } } })
  await userEvent.click(save)
  await screen.findByText('This is gone, or not open to you.')
  screen.getByDisplayValue(/ of the dock$/)
})
