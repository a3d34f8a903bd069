import { html } from './html'
import { page } from './page'

test("a customer's text cannot become markup, in a page or in its data", async () => {
  const name = '</script><img src=x>'
  const markup = await page({
    title: name,
    body: html`<p>${[name, html`<b>${name}</b>`]}</p>`,
    data: { name },
  }).text()

  expect(markup).toContain('<b>&lt;/script&gt;&lt;img src=x&gt;</b>')
  expect(markup).not.toContain('<img')
})
