namespace Kestrova;

/// <summary>A property that drones, weapons and gifts can have in common, with its icon.</summary>
public sealed class ItemAttributeStaticData : StaticRecord
{
    public string nameKey = "";
    public string descriptionKey = "";
    public string spriteName = "";

    protected override string ClientIdPrefix => "item_attribute_";

    public override void CreateData(GenericDTO data)
    {
        var fields = data["fields"];
        (pk, nameKey) = (data["pk"].AsString ?? "", fields["name_key"].AsString ?? "");
        (descriptionKey, spriteName) = (fields["description_key"].AsString ?? "", fields["sprite_name"].AsString ?? "");
    }
}
