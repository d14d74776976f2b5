using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Services;

/// Digests of passwords, slow to make on purpose.
static class Passwords
{
    const int Rounds = 210_000, SaltBytes = 16, DigestBytes = 32;

    /// So that logins never take all cores.
    static readonly SemaphoreSlim turn = new(2);

    public static Task<string> Digest(string password) => Digest(password, RandomNumberGenerator.GetBytes(SaltBytes));

    public static async Task<bool> Fits(string password, string digest)
    {
        var given = await Digest(password, Convert.FromBase64String(digest.Split('.')[0]));
        return CryptographicOperations.FixedTimeEquals(MemoryMarshal.AsBytes(digest.AsSpan()), MemoryMarshal.AsBytes(given.AsSpan()));
    }

    static async Task<string> Digest(string password, byte[] salt)
    {
        await turn.WaitAsync();
        try
        {
            var digest = await Task.Run(() => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, DigestBytes));
            return $"{Convert.ToBase64String(salt)}.{Convert.ToBase64String(digest)}";
        }
        finally
        {
            turn.Release();
        }
    }
}
