import { COLORS } from '../../src/packages/ubo-ux/theme/colors'

const { red, blue, green } = COLORS.primitives

/** One sheet for every page, in the app's colours so that the join hardly shows. */
export const styles = `
:root { --accent: ${red[600]}; --link: ${blue[700]}; --good: ${green[700]}; --ink: #1f2328; --soft: #59636e; --line: #dfe2e6; }
* { box-sizing: border-box; }
[hidden] { display: none !important; }
body { margin: 0; background: #f6f6f6; color: var(--ink); font: 16px/1.4 system-ui, -apple-system, Roboto, sans-serif; }
header { padding: 16px 20px; background: var(--ink); color: white; font-size: 18px; font-weight: 700; }
header ~ main { --accent: var(--ink); }
main { display: grid; gap: 12px; max-width: 480px; margin: 0 auto; padding: 12px 12px 28px; }
h1, h2, p { margin: 0; }
h1 { font-size: 22px; line-height: 1.2; }
h2 { font-size: 17px; }
a { color: var(--link); }
pre { margin: 0; white-space: pre-wrap; overflow-wrap: anywhere; }

.card { display: grid; gap: 12px; min-width: 0; padding: 16px; border-radius: 14px; background: white; box-shadow: 0 1px 3px #0000001a; }
.centred { justify-items: center; padding: 48px 24px; text-align: center; }
.row { display: flex; align-items: baseline; justify-content: space-between; gap: 16px; }
.row > :last-child { flex: none; }
.total { padding-top: 12px; border-top: 1px solid var(--line); font-size: 18px; font-weight: 700; }
.muted { color: var(--soft); font-size: 14px; font-weight: 400; }
.notice { padding: 12px; border-radius: 10px; background: ${blue[50]}; font-size: 15px; }
.notice.error { background: ${red[50]}; color: ${red[800]}; }

form, fieldset { display: grid; gap: 12px; min-width: 0; margin: 0; padding: 0; border: 0; }
label { display: grid; gap: 4px; font-size: 14px; font-weight: 600; }
input, select, textarea { width: 100%; padding: 11px 12px; border: 1px solid #8c959f; border-radius: 10px; background: white; font: inherit; font-size: 16px; font-weight: 400; }
input[type='radio'], input[type='checkbox'] { flex: none; width: 20px; height: 20px; margin: 0; accent-color: var(--accent); }
label.choice { display: flex; align-items: center; gap: 12px; padding: 12px; border: 1px solid var(--line); border-radius: 10px; font-size: 16px; }
label.choice:has(:checked) { border-color: var(--accent); box-shadow: 0 0 0 1px var(--accent); }
label.choice .muted, .row .muted { display: block; }
:focus-visible { outline: 2px solid var(--link); outline-offset: 1px; }

button, a.button { display: block; width: 100%; padding: 13px 16px; border: 1px solid var(--accent); border-radius: 999px; background: var(--accent); color: white; font: inherit; font-weight: 700; text-align: center; text-decoration: none; cursor: pointer; }
button.secondary, a.button.secondary { border-color: #8c959f; background: white; color: var(--ink); }
button:disabled { opacity: 0.5; cursor: default; }

button.dish { display: flex; align-items: center; gap: 12px; padding: 0; border: 0; border-radius: 0; background: none; color: inherit; text-align: left; }
.dish img { flex: none; width: 72px; height: 72px; border-radius: 10px; object-fit: cover; }
.dish .muted { display: block; }
.hero { width: 100%; height: 180px; border-radius: 10px; object-fit: cover; }

.spinner { width: 44px; height: 44px; border: 4px solid var(--line); border-top-color: var(--accent); border-radius: 50%; animation: turn 0.9s linear infinite; }
@keyframes turn { to { rotate: 1turn; } }

.steps { margin: 0; padding: 0; list-style: none; }
.steps li { position: relative; padding: 0 0 18px 36px; color: var(--soft); }
.steps li:last-child { padding-bottom: 0; }
.steps li::before { content: ''; position: absolute; top: 1px; left: 0; width: 16px; height: 16px; border: 2px solid var(--line); border-radius: 50%; }
.steps li:not(:last-child)::after { content: ''; position: absolute; top: 23px; bottom: 1px; left: 9px; width: 2px; background: var(--line); }
.steps li.done::before, .steps li.done::after { border-color: var(--good); background: var(--good); }
.steps li[aria-current] { color: var(--ink); font-weight: 700; }
.steps li[aria-current]::before { border-color: var(--accent); background: var(--accent); box-shadow: 0 0 0 4px ${red[50]}; }
`
