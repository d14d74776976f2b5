namespace Kestrova.World;

/// <summary>Pieces of menus that the game has no place for now.</summary>
[InitializedAtStart]
static class UnusedPages
{
    static readonly Scene techCurrency = new("Gallery/tech-currency", () =>
        {
            HVGameVariable.Instance.Init(false);
            MissionStart.LoadProgress();
            TechCurrencyPanel.Build(Frame("Tech currency").Left(Look.Margin).Right(Look.Margin).Top(Look.Margin).Bottom(Look.Margin),
                Pack("Spare recorders", "kit_recorder", 500, 20), Pack("Spare parts", "kit_field", 3000, 100));
        });
    static readonly Scene newsSlideshow = new("Gallery/news-pictures", () =>
            checkNewFeedAnim.Build(Frame("News").Size(816, 432), "Places/Sadir_Dawn", "Places/Oster_Night", "Places/Velga_Dusk"));

    static SceneObject Frame(string name)
    {
        var o = new SceneObject(name).Screen();
        o.Plate(PlateKind.Plain).Fill();
        return o.Box("Frame");
    }

    static ContentBundleStaticData Pack(string name, string picture, int amount, int gold) => new()
    {
        pk = name, displayNameKey = name, imageUrl = picture, purchaseCurrencyType = PurchaseCurrencyType.Gold, regularPrice = gold,
        items = [new() { type = ContentItemType.Gift, _amount = amount }],
    };
}
