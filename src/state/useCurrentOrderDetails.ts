/*
 * Gives a component the whole slice, not one field of it.
 */
import { useAppSelector } from './hooks'

export const useCurrentOrderDetails = () => useAppSelector((state) => state.currentOrderDetailsReducer)
