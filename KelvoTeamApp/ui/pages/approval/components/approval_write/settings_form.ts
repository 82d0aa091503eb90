import { createContext, use } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import type { JsonObject } from '~/core/src/models/model';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { type Faults, faultsOf, lackOf, type Settings, type TextName, takeAuthor, takeKeyword } from './settings';

/** What the user has typed. It is kept if the session ends. */
export type Typed = {
  /** A new object after each change. */
  settings: Settings;
  /** The stored values of the fields that the user has not changed. */
  untouched: JsonObject;
};
type State = Typed & {
  faults: Faults;
  /** The first field that can't be saved. A new object after each attempt, so that the form scrolls there again. */
  firstFault?: { name: TextName };
};
export type SettingsForm = StoreApi<State>;

export const createForm = (typed: Typed): SettingsForm => createStore(() => ({ ...typed, faults: {} }));

/** The form in which a component is. A component that uses one setting is only rendered again when that one changes. */
export const FormContext = createContext({} as SettingsForm);

export const useFormState = <T>(select: (state: State) => T): T => useStore(use(FormContext), select);
export const useSetting = <Name extends keyof Settings>(name: Name): Settings[Name] =>
  useFormState(({ settings }) => settings[name]);

/** The new values, or a function that gets the current settings and returns them. */
type Changes = Partial<Settings> | ((settings: Settings) => Partial<Settings>);

export function useChange(): (changes: Changes) => void {
  const form = use(FormContext);
  return (changes) => change(form, changes);
}

/** Changes settings, and removes the messages below the changed fields until the next attempt to save. */
export function change(form: SettingsForm, changes: Changes): void {
  const { settings, faults } = form.getState();
  const made = typeof changes === 'function' ? changes(settings) : changes;
  const others = Object.entries(faults).filter(([name]) => !(name in made));
  form.setState({ settings: { ...settings, ...made }, faults: Object.fromEntries(others) });
}

/** Returns the settings if they can be saved. Otherwise it shows what is wrong. */
export function checkForm(form: SettingsForm): Settings | undefined {
  change(form, (typed) => ({ ...takeAuthor(typed), ...takeKeyword(typed) }));
  const { settings } = form.getState();
  const faults = faultsOf(settings);
  const [first] = Object.keys(faults) as TextName[];
  form.setState({ faults, firstFault: first && { name: first } });
  const lack = first ? undefined : lackOf(settings);
  if (lack) customTextSnackBar(lack, 3000);
  return first || lack ? undefined : settings;
}
