namespace Kestrova;

/// <summary>A row that lists the goods in one bundle of the shop.</summary>
public sealed class StoreItemJsonData : RudidGameData
{
    public sealed class Field
    {
        /// <summary>The bundle's key.</summary>
        public string owner = "";

        /// <summary>What is in the bundle, as a text for <see cref="IAPDataStruct"/>.</summary>
        public string data = "";

        /// <summary>The bundle fully upgrades its drones and weapons, which the player may own already.</summary>
        public bool isUpgrade;
    }

    public Field fields = new();
    public string model = RudidStaticDataMap.CONTENTBUNDLEITEMKEY;

    public StoreItemJsonData() => ModelType = model;
}
