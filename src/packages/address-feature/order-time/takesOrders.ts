/** Whether a store (for now) or a slot with this status takes an order. */
export function takesOrders(status: string | null | undefined): boolean {
  return status === 'Available' || status === 'ServiceMethodDiverted'
}
