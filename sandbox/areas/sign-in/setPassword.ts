import type { Customer } from '../../world/Customer';
import type { World } from '../../world/World';

/** From then on only the new password signs in: whoever knew the old one is out, on every phone. */
export function setPassword(world: World, customer: Customer, password: string): void {
  customer.password = password;
  customer.biometricSecret = undefined;
  world.logins.endAll(customer.userId);
}
