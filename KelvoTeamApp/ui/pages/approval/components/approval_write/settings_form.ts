import { createContext, use } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import type { JsonObject } from '~/core/src/models/model';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { type Faults, faultsOf, lackOf, type Settings, type TextName, takeAuthor, takeKeyword } from './settings';

/** What somebody has made of the settings that were stored. */
export type Typed = {
  /** Another object after each change. */
  settings: Settings;
  /** What was stored when the form opened, as far as nobody has changed it here since. */
  untouched: JsonObject;
};
type State = Typed & {
  faults: Faults;
  /** The text that a save stumbled over first; each save says it anew. */
  stumbled?: { over: TextName };
};
export type SettingsForm = StoreApi<State>;

export const createForm = (typed: Typed): SettingsForm => createStore(() => ({ ...typed, faults: {} }));

/** The form around a component. Who asks for one of its values is drawn anew when that one changes, and nobody else. */
export const FormContext = createContext({} as SettingsForm);

export const useFormState = <T>(select: (state: State) => T): T => useStore(use(FormContext), select);
export const useSetting = <Name extends keyof Settings>(name: Name): Settings[Name] =>
  useFormState(({ settings }) => settings[name]);

/** Changes of the settings, or what makes them out of the settings as they are then. */
type Changes = Partial<Settings> | ((settings: Settings) => Partial<Settings>);

export function useChange(): (changes: Changes) => void {
  const form = use(FormContext);
  return (changes) => change(form, changes);
}

/** A text that is changed counts as right until the next save. */
export function change(form: SettingsForm, changes: Changes): void {
  const { settings, faults } = form.getState();
  const made = typeof changes === 'function' ? changes(settings) : changes;
  const others = Object.entries(faults).filter(([name]) => !(name in made));
  form.setState({ settings: { ...settings, ...made }, faults: Object.fromEntries(others) });
}

/** The settings, when they can be saved; otherwise the form says what is wrong. */
export function checkForm(form: SettingsForm): Settings | undefined {
  change(form, (typed) => ({ ...takeAuthor(typed), ...takeKeyword(typed) }));
  const { settings } = form.getState();
  const faults = faultsOf(settings);
  const [first] = Object.keys(faults) as TextName[];
  form.setState({ faults, stumbled: first && { over: first } });
  const lack = first ? undefined : lackOf(settings);
  if (lack) customTextSnackBar(lack, 3000);
  return first || lack ? undefined : settings;
}
