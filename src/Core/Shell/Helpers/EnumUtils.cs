namespace Kestrova;

/// <summary>Nothing in the game uses this. Members of enumerations by their [Description].</summary>
public static class EnumUtils
{
    public static string GetDescription(Enum enumValue) => Util.GetDescription(enumValue) ?? "None";

    public static T FromDescription<T>(string description) where T : struct, Enum =>
        Enum.GetValues<T>().FirstOrDefault(value => Util.GetDescription(value) == description);
}
