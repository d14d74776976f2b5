namespace Kestrova;

static class UnitTags
{
    /// <summary>The tags of everybody who moves.</summary>
    public static readonly string[] All = ["Soldier", "Vehicle", "civilian"];
}
