// The 3072-bit group of RFC 3526, used for the password proof.
export const PRIME = BigInt(
  '0x' +
    'ffffffffffffffffc90fdaa22168c234c4c6628b80dc1cd129024e088a67cc74020bbea63b139b22514a08798e3404dd' +
    'ef9519b3cd3a431b302b0a6df25f14374fe1356d6d51c245e485b576625e7ec6f44c42e9a637ed6b0bff5cb6f406b7ed' +
    'ee386bfb5a899fa5ae9f24117c4b1fe649286651ece45b3dc2007cb8a163bf0598da48361c55d39a69163fa8fd24cf5f' +
    '83655d23dca3ad961c62f356208552bb9ed529077096966d670c354e4abc9804f1746c08ca18217c32905e462e36ce3b' +
    'e39e772c180e86039b2783a2ec07a28fb5c55df06f4c52c9de2bcbf6955817183995497cea956ae515d2261898fa0510' +
    '15728e5a8aaac42dad33170d04507a33a85521abdf1cba64ecfb850458dbef0a8aea71575d060c7db3970f85a6e1e4c7' +
    'abf5ae8cdb0933d71e8c94e04a25619dcee3d2261ad2ee6bf12ffa06d98a0864d87602733ec86a64521f2b18177b200c' +
    'bbe117577a615d6c770988c0bad946e208e24fa074e5ab3143db5bfce0fd108e4b82d120a93ad2caffffffffffffffff',
);
export const GENERATOR = 2n;

const BITS = 3072n;
const RECIPROCAL = (1n << (2n * BITS)) / PRIME;
const WINDOW = 5;

/**
 * Modular multiplication of two numbers below the prime. The phone's JavaScript engine divides big integers bit by bit,
 * which would make signing in take seconds; multiplying by the reciprocal gives the quotient, at most two too low.
 */
const reduce = (product: bigint) => {
  const quotient = ((product >> (BITS - 1n)) * RECIPROCAL) >> (BITS + 1n);
  let rest = product - quotient * PRIME;
  while (rest >= PRIME) rest -= PRIME;
  return rest;
};

/** Modular exponentiation in the group. `base` must be below the prime. */
export const power = (base: bigint, exponent: bigint) => {
  const powers = [1n];
  for (let index = 1; index < 1 << WINDOW; index++) powers.push(reduce(powers[index - 1]! * base));

  let result = 1n;
  for (const digit of exponent.toString(1 << WINDOW)) {
    for (let square = 0; square < WINDOW; square++) result = reduce(result * result);
    result = reduce(result * powers[parseInt(digit, 1 << WINDOW)]!);
  }
  return result;
};
