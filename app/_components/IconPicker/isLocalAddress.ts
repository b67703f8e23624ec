/** Whether an address means something on this device only. Whoever stores addresses must wait for the upload instead. */
export const isLocalAddress = (address?: string | null) => /^(blob|file):/i.test(address ?? '')
