import { deepSet, type PlainRecord } from './recordPaths';

/** Joins the parts with exactly one slash between them. */
export const joinURL = (first = '', ...parts: readonly string[]) =>
  parts.reduce((url, part) => `${url.replace(/\/$/, '')}/${part.replace(/^\//, '')}`, first);

/** One segment of a path. It can't lead anywhere else, whatever it holds. */
export function encodeSegment(value: string | number): string {
  const text = String(value);
  if (text === '.' || text === '..') throw new Error(`"${text}" can't be part of an address`);
  return encodeURIComponent(text);
}

/** Fills the segments that begin with ":" from the parameters; one without a text or number stays empty. */
export const parametrizeURL = (url: string, params: PlainRecord = {}) =>
  url
    .split('/')
    .map(segment => {
      if (!segment.startsWith(':')) return segment;
      const value = params[segment.slice(1)];
      return typeof value === 'string' || typeof value === 'number' ? encodeSegment(value) : '';
    })
    .join('/');

const decodeURL = (text: string) => decodeURIComponent(text.replaceAll('+', ' '));

/** Completes the address of a link as people write or paste it: "https://" where the scheme is missing, no blanks. */
export function normalizeURL(url: string): string {
  const text = url.trim();
  if (!text) return '';
  // Android knows schemes in small letters only.
  const complete = /^[a-z]+:/i.test(text)
    ? text.replace(/^[a-z]+/i, scheme => scheme.toLowerCase())
    : `https://${text}`;
  if (complete.startsWith('tel:')) return `tel:${toDialled(complete.slice(4))}`;
  return complete.startsWith('http') ? complete.replace(/[+\s]/g, '%20') : complete;
}

/** The number in the characters that can be dialled, without what people write behind it. */
function toDialled(number: string): string {
  const text = number.normalize('NFKC').replace(/[‐-―−ー]/g, '-');
  const [dialled = text] = /^([-+*#.\s\d]|\(\d+\))+/.exec(text) ?? [];
  return dialled.replace(/\s/g, '');
}

/** The query of an address; nested members are written as "outer[inner]", absent ones left out. */
export const encodeQuery = (record: PlainRecord) => queryPairs(record).join('&');

type QueryMember = string | number | boolean | object | null | undefined;

const queryPairs = (value: object, path = ''): string[] =>
  Object.entries(value).flatMap(([key, member]: [string, QueryMember]) => {
    const name = path ? `${path}[${key}]` : key;
    if (member == null) return [];
    if (typeof member === 'object') return queryPairs(member, name);
    return [`${encodeURIComponent(name)}=${encodeURIComponent(String(member))}`];
  });

/** The record that a query holds; every value in it is a text. What can't be decoded stays as written. */
export const parseQuery = (query: string): PlainRecord =>
  query
    .split('&')
    .filter(Boolean)
    .reduce<PlainRecord>((record, pair) => {
      const [name = '', ...value] = pair.split('=').map(decodeOrKeep);
      return deepSet(record, name.replaceAll(']', '').split('['), value.join('='));
    }, {});

function decodeOrKeep(text: string): string {
  try {
    return decodeURL(text);
  } catch {
    return text;
  }
}
