/** Forms of these types and of this name keep house for the platform: the form builder neither lists nor makes them. */
const hiddenForms = ['loop', 'realtime']
const hiddenName = 'Private Post'

export const isHiddenType = (type?: string | null) => hiddenForms.includes(`${type}`)
export const isHiddenName = (name?: string | null) => name === hiddenName
