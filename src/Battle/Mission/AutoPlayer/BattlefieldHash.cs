using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Kestrova;

/// <summary>
/// Hashes the places and the health of all units, the statistics, the time and the next random number. That number is used up, so
/// call it after the mission.
/// </summary>
static class BattlefieldHash
{
    public static string Compute()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        void Add<T>(T value) where T : unmanaged => hash.AppendData(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));

        foreach (var unit in Scene.GetAll<HealthScript>())
        {
            Add(unit.Position);
            Add(unit.Rotation);
            Add(unit.m_Health);
        }

        foreach (var name in StatsKey.Names)
            Add(StatManagerScript.GetStat(name));

        Add(Time.Now);
        Add(Game.Current.Random.Next());
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 8));
    }
}
