import { useTranslate } from '~/_translate/useTranslate'

/** Stands for a name that was emptied, where an entry would else be a button without a text. */
export const useNoName = () => useTranslate({ id: 'menu_no_name', defaultText: 'No name' })
