/*
 * Turns typed text into place suggestions, and a chosen suggestion into a location value. Both
 * kinds of request go through `ask`, which numbers them, so that a late reply is dropped instead
 * of overwriting a newer one. `searchSoon` waits for a pause in typing before it calls `search`,
 * while `choose` and `clear` also cancel that wait. Replies end up in `found`, failures as an
 * error text with no suggestions.
 */
import { useEffect, useRef, useState } from 'react';
import { useRunnerContext } from '../../../context/runnerContext';
import { getErrorMessage, type Reply } from '../../../data/pure/reply';
import { DEBOUNCE_TIME } from '../../../data/pure/schedule';
import {
  fetchAutocompleteResults,
  fetchPlaceDetails,
  type PlaceSuggestion,
} from '../../../data/services/placeSearch';
import type { LocationValue } from '../../../definition/record';
import { createUuid } from '../../../device/createUuid';
import { getLocalizedText } from '../../../messages/getLocalizedText';
import { notLoadedMessages } from '../../../messages/loadingMessages';

/** What the last answer brought. */
interface Found {
  readonly suggestions: readonly PlaceSuggestion[];
  readonly error?: string;
}

/** Looks for places while a person types. Only the answer to the newest question counts. */
export function usePlaceSearch() {
  const { getStore, getApp, getBaseAPIURL } = useRunnerContext();
  const { dispatch } = getStore();
  const [found, setFound] = useState<Found | null>(null);
  const [isLoading, setLoading] = useState(false);
  // Shared by the searches and the details request that ends them. It is made on first use and
  // dropped only after a place has been fetched, so a failed choice can be tried again under the
  // same token.
  const token = useRef<string>(null);
  const lastQuestion = useRef(0);
  const typing = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** Nothing that is still to come counts. */
  const forget = () => {
    clearTimeout(typing.current);
    lastQuestion.current += 1;
    setLoading(false);
  };
  useEffect(
    () => () => {
      // Like `forget`, but without setting state, as the component is going away.
      clearTimeout(typing.current);
      lastQuestion.current += 1;
    },
    [],
  );

  /** Null: another question has been asked since. */
  const ask = async <Data>(question: () => Promise<Reply<Data>>): Promise<Reply<Data> | null> => {
    forget();
    // `forget` has just raised the number. If this question is 1 and another one makes it 2, the
    // reply to 1 finds 1 !== 2 and counts for nothing.
    const asked = lastQuestion.current;
    setLoading(true);
    const reply = await question();
    // Leaves `isLoading` alone: it now belongs to whatever raised the number.
    if (asked !== lastQuestion.current) return null;
    setLoading(false);
    return reply;
  };
  const tellFailure = (reply: Reply & { readonly ok: false }) =>
    setFound({
      suggestions: [],
      error: getErrorMessage(reply.failure) || getLocalizedText(notLoadedMessages).body,
    });
  const getSearch = () => ({
    baseAPIURL: getBaseAPIURL(),
    appId: getApp().id,
    token: (token.current ??= createUuid()),
  });

  const search = async (text: string) => {
    const reply = await ask(() => dispatch(fetchAutocompleteResults(getSearch(), text)));
    // A null reply matches neither branch, so an outdated answer leaves `found` as it is.
    if (reply?.ok) setFound({ suggestions: Array.isArray(reply.data) ? reply.data : [] });
    else if (reply) tellFailure(reply);
  };

  return {
    found,
    isLoading,
    search,
    searchSoon(text: string) {
      // Drops the previous timer and any running request at once, not only when the new search
      // starts.
      forget();
      typing.current = setTimeout(() => void search(text), DEBOUNCE_TIME);
    },
    /** Ends the search with the place; null where there is none, or where the person has gone on. */
    async choose({ id }: PlaceSuggestion): Promise<LocationValue | null> {
      const reply = await ask(() => dispatch(fetchPlaceDetails(getSearch(), id)));
      if (reply && !reply.ok) tellFailure(reply);
      if (!reply?.ok) return null;
      token.current = null;
      return reply.data;
    },
    clear() {
      forget();
      setFound(null);
    },
  };
}
