import { useEffect, useEffectEvent } from 'react';

/** The types of events that carry no data. */
type Silent<Events> = { [Type in keyof Events]: undefined extends Events[Type] ? Type : never }[keyof Events];

/** `Events` maps each type of event to its data. Listeners are called asynchronously, after `fire` has returned. */
export function createEventBus<Events extends object>() {
  type Types = keyof Events;
  type Listener = { types: Types[]; hear: (data: never, type: never) => void };
  const listeners = new Set<Listener>();

  function fire<Type extends Silent<Events>>(type: Type, data?: Events[Type]): void;
  function fire<Type extends Types>(type: Type, data: Events[Type]): void;
  function fire(type: Types, data?: unknown): void {
    for (const listener of listeners) {
      const tell = () => void (listeners.has(listener) && listener.hear(data as never, type as never));
      // Each listener is called in a promise of its own: if one throws, the others are still called.
      for (const wanted of listener.types) if (wanted === type) void Promise.resolve().then(tell);
    }
  }

  /** Call the returned function to stop listening. */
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

/** Listens while the component is mounted. The handler sees the state of the latest render. */
export function useBusEvent<Events, Type extends keyof Events>(
  bus: Bus<Events>,
  type: Type,
  handler: (data: Events[Type]) => void,
): void {
  const onEvent = useEffectEvent(handler);
  useEffect(() => bus.listen(type, (data) => onEvent(data)), [bus, type]);
}
