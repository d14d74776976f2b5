namespace Kestrova;

/// <summary>A text of one language that stands in the catalogue itself. It wins over the language tables.</summary>
public sealed class TextKeyValueStaticData : StaticRecord, IRelationConnected
{
    public string? owner;
    public string? bibleKey;
    public string? bibleValue;

    public override void CreateData(GenericDTO data)
    {
        var fields = data["fields"];
        pk = data["pk"].AsString ?? "";
        owner = fields["owner"].AsString;
        bibleKey = fields["key"].AsString;
        bibleValue = fields["value"].AsString;
    }

    public void ConnectToRelation()
    {
        if (owner is null)
            Game.Current.Log.Error($"Text {pk} belongs to no language");
        else if (StaticDataManager.GetItem(RudidStaticDataMap.LOCALIZATIONBIBLEKEY, owner) is LanguageBibleStaticData bible)
            bible.Add(bibleKey ?? "", bibleValue ?? "");
    }
}
