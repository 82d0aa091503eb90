import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Person } from './newsroom/people';

/** The WebSockets on which the app receives notices. */
export function noticeSockets(server: Server, personWith: (token: string) => Person | undefined) {
  const open = new Map<WebSocket, Person>();
  const sockets = new WebSocketServer({ noServer: true, handleProtocols: () => 'authorization' });
  server.on('upgrade', (request, socket, head) => {
    // Phones send their token in the Authorization header. Browsers can't, and send it as the second sub-protocol.
    const { authorization, 'sec-websocket-protocol': protocols } = request.headers;
    const person = personWith(authorization ?? protocols?.split(/, */)[1] ?? '');
    if (request.url !== '/vindrel/v1/subscribe/ws' || !person)
      return void socket.end('HTTP/1.1 401 Unauthorized\r\n\r\n');
    sockets.handleUpgrade(request, socket, head, (opened) => {
      open.set(opened, person);
      opened.on('close', () => open.delete(opened));
    });
  });
  return {
    /** Sends to one person, or to everybody. Returns how many sockets received it. */
    send(frame: string, person?: Person): number {
      const meant = [...open].filter(([, owner]) => !person || owner === person);
      for (const [socket] of meant) socket.send(frame);
      return meant.length;
    },
    closeAll() {
      for (const socket of open.keys()) socket.terminate();
    },
  };
}
