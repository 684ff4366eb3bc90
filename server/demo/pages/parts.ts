import { html } from 'hono/html';
import { pictureAddress, type Html } from './showPage';

type Look = '' | 'wide';

interface Thing {
  readonly picture: string;
  readonly name: string;
  readonly text: string;
  /** Where a tap leads. */
  readonly link?: string;
}

/** Two in a row, or wide ones. */
export function things(title: string, all: readonly Thing[], look: Look = ''): Html {
  const show = ({ picture, name, text }: Thing) =>
    html`<img src="${pictureAddress(picture)}" alt="" /><strong>${name}</strong><small>${text}</small>`;
  return html`<section>
    <h2>${title}</h2>
    <ul class="things ${look}">
      ${all.map(thing => html`<li>${thing.link ? html`<a href="${thing.link}">${show(thing)}</a>` : show(thing)}</li>`)}
    </ul>
  </section>`;
}

export const facts = (title: string, all: Readonly<Record<string, string>>): Html =>
  html`<section class="card">
    <h2>${title}</h2>
    <dl>
      ${Object.entries(all).map(
        ([name, fact]) =>
          html`<dt>${name}</dt>
            <dd>${fact}</dd>`,
      )}
    </dl>
  </section>`;

/** Questions with a button that sends the answers back to the page. */
export const form = (questions: readonly Html[], button: string): Html =>
  html`<form method="post" class="card">
    ${questions}
    <button>${button}</button>
  </form>`;

/** One of the answers is to be chosen; at first it is the first one. */
export const choice = (question: string, answers: readonly (string | Html)[], look: Look = ''): Html =>
  html`<fieldset>
    <legend>${question}</legend>
    <div class="choices ${look}">
      ${answers.map(
        (answer, index) =>
          html`<label>
            <input type="radio" name="${question}" value="${index}" ${index === 0 && 'checked'} />${answer}
          </label>`,
      )}
    </div>
  </fieldset>`;
