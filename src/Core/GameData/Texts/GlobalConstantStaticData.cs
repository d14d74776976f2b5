namespace Kestrova;

/// <summary>A named constant that designers have set.</summary>
public sealed class GlobalConstantStaticData : StaticRecord
{
    public string? value;

    protected override string RecordIdPrefix => GetType().FullName!;

    public override void CreateData(GenericDTO data)
    {
        pk = data["pk"].AsString ?? "";
        value = data["fields"]["value"].AsString;
    }

    public static string? GetConstantAsString(string key, string? defaultValue) =>
        StaticDataFinder.GetGlobalConstant(key) is { } constant ? constant.value : defaultValue;
}
