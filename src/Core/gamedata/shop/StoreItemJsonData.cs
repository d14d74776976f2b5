namespace Kestrova;

public sealed class StoreItemJsonData : RudidGameData
{
    public sealed class Field
    {
        /// <summary>The bundle's key, and what is in it.</summary>
        public string owner = "", data = "";
        public bool isUpgrade;
    }

    public Field fields = new();
    public string model = RudidStaticDataMap.CONTENTBUNDLEITEMKEY;

    public StoreItemJsonData() => ModelType = model;
}
