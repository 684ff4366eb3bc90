import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';
import type { Connections } from './connections';

/** Tells apps how the connecting of an account has ended. Answers how to stop. */
export function serveMessages(server: HttpServer, connections: Connections) {
  const channel = new Server(server, {
    path: '/payments/socket.io',
    serveClient: false,
    cleanupEmptyChildNamespaces: true,
    // The development server shows the app from another port.
    cors: { origin: '*' },
  });
  channel
    .of((name, _, allow) => allow(null, connections.isOpen(name.slice(1))))
    .on('connection', socket => {
      const tell = (message: unknown) => socket.emit('stripeMessage', message);
      socket.on('disconnect', connections.listen(socket.nsp.name.slice(1), tell));
    });
  return () => channel.close();
}
