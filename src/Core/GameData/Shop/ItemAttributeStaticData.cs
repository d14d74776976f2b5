namespace Kestrova;

/// <summary>A property that drones, weapons and gifts can have in common, with its icon.</summary>
public sealed class ItemAttributeStaticData : StaticRecord
{
    public string nameKey = "";
    public string descriptionKey = "";
    public string spriteName = "";

    protected override string RecordIdPrefix => "item_attribute_";

    public override void CreateData(GenericDTO data)
    {
        pk = data["pk"].AsString ?? "";
        nameKey = Field("name_key");
        descriptionKey = Field("description_key");
        spriteName = Field("sprite_name");

        string Field(string name) => data["fields"][name].AsString ?? "";
    }
}
