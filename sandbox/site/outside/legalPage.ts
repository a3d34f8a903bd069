import { notFound, type RouteRequest } from '../../routes/route'
import { html } from '../html'
import { page } from '../page'

const DOCUMENTS: Record<string, [title: string, ...paragraphs: string[]]> = {
  terms: [
    'Terms & Conditions',
    'An order is accepted when the store starts to make it. Prices and products differ between stores.',
    'Vouchers have no cash value, and can be used once unless they say otherwise.',
  ],
  privacy: [
    'Privacy Policy',
    'We use your name, address and phone number to bring you your order, and keep them for as long as you keep your account.',
    'You can delete your account in the app at any time.',
  ],
  impressum: [
    'Impressum',
    'This store is run by its own franchisee, whose name and address would stand here.',
  ],
  'store-health': ['Store Health Report', 'Every store passed its last food-safety inspection.'],
}

export function legalPage({ params: [name = ''] }: RouteRequest): Response {
  const document = DOCUMENTS[name]
  if (!document) return notFound()

  const [title, ...paragraphs] = document
  return page({
    title,
    body: html`<section class="card">
      <h1>${title}</h1>
      ${paragraphs.map((text) => html`<p>${text}</p>`)}
      <p class="muted">Sample text, with no legal force.</p>
    </section>`,
  })
}
