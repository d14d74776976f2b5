namespace Services;

/// <summary>Ids of clans, items and invitations, which games write in several forms.</summary>
static class Ids
{
    /// <summary>The id as the store has it: 32 lowercase hexadecimal digits. Null for a text that is no id.</summary>
    public static string? Normalize(string? id) => Guid.TryParse(id, out var guid) ? $"{guid:N}" : null;
}
