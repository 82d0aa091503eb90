import { createContext, type RefObject, use } from 'react';
import type { View } from 'react-native';
import { createStore, type StoreApi, useStore } from 'zustand';
import type { JsonObject } from '~/core/src/models/model';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { announce } from '~/device/screen/screen_reader';
import { useRevealed } from '~/KelvoTeamApp/ui/components/forms/form';
import { addTypedAuthor, addTypedKeyword, errorsIn, missingIn, type Settings } from './settings';

/** What the user has typed. It is kept if the session or the app ends. */
export type Typed = {
  /** A new object after each change. */
  settings: Settings;
  /** The stored values of the fields that the user has not changed. */
  untouched: JsonObject;
  /** The platform has never told what is stored: probably nothing is. */
  isNew: boolean;
};
type State = Typed & {
  errors: ReturnType<typeof errorsIn>;
  /** The first field that can't be saved. A new object after each attempt, so that the form scrolls there again. */
  firstError?: { name: keyof Settings };
};
export type SettingsForm = StoreApi<State>;

export const createForm = (typed: Typed): SettingsForm => createStore(() => ({ ...typed, errors: {} }));

/** The form in which a component is. A component that uses one setting is only rendered again when that one changes. */
export const FormContext = createContext({} as SettingsForm);

export const useFormState = <T>(select: (state: State) => T): T => useStore(use(FormContext), select);
export const useSetting = <Name extends keyof Settings>(name: Name): Settings[Name] =>
  useFormState(({ settings }) => settings[name]);

/** The ref for the row of a setting: the form scrolls there if it is the first one that can't be saved. */
export const useRow = (name: keyof Settings): RefObject<View | null> =>
  useRevealed(useFormState(({ firstError }) => (firstError?.name === name ? firstError : undefined)));

/** The new values, or a function that gets the current settings and returns them. */
type Changes = Partial<Settings> | ((settings: Settings) => Partial<Settings>);

export function useChange(): (changes: Changes) => void {
  const form = use(FormContext);
  return (changes) => change(form, changes);
}

/** Changes settings, and removes the messages below the changed fields until the next attempt to save. */
export function change(form: SettingsForm, changes: Changes): void {
  const { settings, errors } = form.getState();
  const made = typeof changes === 'function' ? changes(settings) : changes;
  const others = Object.entries(errors).filter(([name]) => !(name in made));
  form.setState({ settings: { ...settings, ...made }, errors: Object.fromEntries(others) });
}

/** Returns the settings if they can be saved. Otherwise it shows what is wrong. */
export function checkForm(form: SettingsForm): Settings | undefined {
  change(form, (typed) => ({ ...addTypedAuthor(typed), ...addTypedKeyword(typed) }));
  const { settings } = form.getState();
  const errors = errorsIn(settings);
  const [missing, message] = missingIn(settings);
  const [first = missing] = Object.keys(errors) as (keyof Settings)[];
  form.setState({ errors, firstError: first && { name: first } });
  if (first === missing && message) customTextSnackBar(message, 3000);
  else if (first) announce(Object.values(errors).join('，'));
  return first ? undefined : settings;
}
