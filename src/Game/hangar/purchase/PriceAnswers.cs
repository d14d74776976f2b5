namespace Kestrova;

static class PriceAnswers
{
    /// A popup with room for the buttons of a price.
    public static float WidthFor(PurchaseCost cost) => cost.IsMoreThanOneActive() ? 1080 : 720;

    /// What it costs and what the player has, and a button for each currency. Enter pays with the first one that he has
    /// enough of.
    public static void Prices(this SceneObject popup, PurchaseCost cost, string verb, Action refuse, Action<CurrencyType> pay)
    {
        var prices = cost.GetCurrencyList.FindAll(price => price.getValue > 0 && price.CType != CurrencyType.Max);
        foreach (var price in prices)
            popup.Cost(price.CType, price.getValue);
        var answers = popup.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = refuse;
        var first = prices.FindIndex(price => PersistentDataManager.CanPurchase(price.CType, price.getValue));
        for (var i = 0; i < prices.Count; i++)
        {
            var (price, isMain) = (prices[i], i == Math.Max(0, first));
            var button = answers.Button(i == 0 ? verb : "Label_Or").Named($"{price.CType}").Grow(i == 0 ? 2 : 1);
            if (isMain)
                (button.Kind, button.Key) = (ButtonKind.Main, Key.Enter);
            button.Price = (Utility.GetCurrencySprite(price.CType), Utility.Amount(price.getValue));
            button.IsTooDear = !PersistentDataManager.CanPurchase(price.CType, price.getValue);
            button.Clicked = () => pay(price.CType);
        }
    }

    /// Its picture beside what the popup says.
    public static SceneObject GearAndWords(this SceneObject popup, GearStaticData gear, float width = 230)
    {
        var row = popup.Row(28);
        row.LatePicture(gear.Picture()).Size(width, width * 2 / 3);
        return row.Column(14).Grow();
    }
}
