// Both home screens show the same note.
export { AboutOurPricingModal as HomePricingModal } from '#/packages/address-feature/service-method/AboutOurPricingModal'
