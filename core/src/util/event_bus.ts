import { useEffect, useEffectEvent } from 'react';

/** The events whose listeners are told nothing but that it happened. */
type Silent<Events> = { [Type in keyof Events]: undefined extends Events[Type] ? Type : never }[keyof Events];

/** A bus of its own: `Events` says what each type carries. Listeners hear of an event after the firing code has returned. */
export function createEventBus<Events extends object>() {
  type Types = keyof Events;
  type Listener = { types: Types[]; hear: (data: never, type: never) => void };
  const listeners = new Set<Listener>();

  function fire<Type extends Silent<Events>>(type: Type, data?: Events[Type]): void;
  function fire<Type extends Types>(type: Type, data: Events[Type]): void;
  function fire(type: Types, data?: unknown): void {
    for (const listener of listeners) {
      const tell = () => void (listeners.has(listener) && listener.hear(data as never, type as never));
      // One by one, so that a listener that fails keeps the event from no other.
      for (const wanted of listener.types) if (wanted === type) void Promise.resolve().then(tell);
    }
  }

  /** Gives what ends the listening. */
  function listen<Type extends Types>(types: Type | Type[], hear: (data: Events[Type], type: Type) => void) {
    const listener: Listener = { types: [types].flat() as Types[], hear };
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  return { fire, listen };
}

type Bus<Events> = {
  listen: <Type extends keyof Events>(type: Type, hear: (data: Events[Type]) => void) => () => void;
};

/** Listens for as long as the component lives; the handler always sees its latest state. */
export function useBusEvent<Events, Type extends keyof Events>(
  bus: Bus<Events>,
  type: Type,
  handler: (data: Events[Type]) => void,
): void {
  const onEvent = useEffectEvent(handler);
  useEffect(() => bus.listen(type, (data) => onEvent(data)), [bus, type]);
}
