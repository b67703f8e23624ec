import { useEffect, useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { useTranslate } from '~/_translate/useTranslate'
import type { PluginDetails } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import type { PluginValues } from '~/plugins/PluginSettings/pluginValues'

/** Which home page is edited. One that is no longer active stays until nothing in it is unsaved. */
export function useChosenPage(active: PluginDetails[]) {
  const modals = useModal()
  const title = useTranslate({ id: 'unsaved_content', defaultText: 'Unsaved Content' })
  const message = useTranslate({ id: 'unsaved_changes_label' })
  const [form, setForm] = useState<RecordForm<PluginValues> | null>(null)
  const [page, setPage] = useState(active[0])
  const current = active.find(({ id }) => id === page?.id)
  if (current && current !== page) setPage(current)

  useEffect(() => {
    if (current) return
    const makeWay = () => setPage(active[0])
    // what is designed in a dialog comes into the page at its end
    if (!form || !(form.isUnsaved() || modals.isOpen)) return makeWay()
    return form.subscribe(() => {
      if (!form.isChanged() && !modals.isOpen) makeWay()
    })
  }, [active, current, form, modals])

  const choose = (pageId: number) => {
    const show = () => setPage(active.find(({ id }) => id === pageId))
    if (!form?.isUnsaved()) return show()
    modals.openModal(ModalTypes.confirmAction, { title }, { message, confirmAction: show })
  }
  return { page, pages: current || !page ? active : [...active, page], choose, formRef: setForm }
}
