/*
 * Mounts elements inside a form builder's context, so that a test can drive the builder and read
 * its values. `Open` queries the form and provides the context, `Inside` hands the context's value
 * out at each draw, and the exported function resolves once a first one has come.
 */
import type { ReactNode } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { FormBuilderContextProvider, useFormBuilderContext } from '~/_views/FormBuilder/FormBuilderContext'
import { useForm } from '~/graphql/hooks/forms/formsHooksIndex'
import { renderWithTenant, type Setting } from './renderWithTenant'

type Builder = ReturnType<typeof useFormBuilderContext>

interface InsideProps {
  onDraw: (builder: Builder) => void
  children: ReactNode
}

function Inside({ onDraw, children }: InsideProps) {
  onDraw(useFormBuilderContext())
  return children
}

function Open({ formId, ...inside }: InsideProps & { formId: number }) {
  const { data } = useForm({ formId })
  return (
    data && (
      <FormBuilderContextProvider form={data}>
        <Inside {...inside} />
      </FormBuilderContextProvider>
    )
  )
}

/** Draws parts of the form builder, with the tenant's form of this name open in it. */
export async function renderInFormBuilder(
  elements: ReactNode,
  formName: string,
  { tenant = createTenant(), ...setting }: Setting = {},
) {
  const form = tenant.data.forms.find(({ name }) => name === formName)!
  let builder: Builder | undefined
  const rendered = renderWithTenant(
    <Open formId={form.id} onDraw={(drawn) => (builder = drawn)}>
      {elements}
    </Open>,
    { tenant, ...setting },
  )
  // Nothing inside `Open` is drawn until the form's query has answered, so the builder comes later
  // than the render.
  await expect.poll(() => builder).toBeTruthy()
  // `builder` is the one held at this moment, while `values` reads the variable at each call and
  // so follows later draws.
  return { ...rendered, tenant, form, builder: builder!, values: () => builder!.formState.get().values }
}
