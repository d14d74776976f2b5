using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Services;

/// <summary>Digests of passwords, slow to make on purpose.</summary>
public sealed class Passwords
{
    /// <summary>The number that is recommended for PBKDF2 with SHA-512.</summary>
    const int Rounds = 210_000;

    const int SaltBytes = 16;
    const int DigestBytes = 32;
    const int MaxWaiting = 40;

    /// <summary>Limits how many digests are made at once, for all addresses together. Half of the cores are left to other requests.</summary>
    readonly AddressLimiter limiter = new(Math.Max(2, Environment.ProcessorCount / 2), MaxWaiting);

    public Task<string> Digest(string password) => Digest(password, RandomNumberGenerator.GetBytes(SaltBytes));

    public async Task<bool> Matches(string password, string digest)
    {
        var given = await Digest(password, Convert.FromBase64String(digest.Split('.')[0]));
        return CryptographicOperations.FixedTimeEquals(MemoryMarshal.AsBytes(digest.AsSpan()), MemoryMarshal.AsBytes(given.AsSpan()));
    }

    async Task<string> Digest(string password, byte[] salt)
    {
        using var turn = await limiter.WaitForTurn(address: "");
        var digest = await Task.Run(() => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, DigestBytes));
        return $"{Convert.ToBase64String(salt)}.{Convert.ToBase64String(digest)}";
    }
}
