namespace Kestrova;

static class PurchaseControls
{
    /// <summary>Shows what a press costs. What the player can't pay is red.</summary>
    public static void ShowPrice(this Button button, CurrencyType currency, int amount)
    {
        button.IconAndAmount = (Utility.GetCurrencySprite(currency), Utility.FormatAmount(amount));
        button.IsTooExpensive = !PersistentDataManager.CanPurchase(currency, amount);
    }

    /// <summary>The width of a popup that has a button for each currency of the price.</summary>
    public static float WidthFor(PurchaseCost cost) => cost.GetPayablePrices().Count > 1 ? 1080 : 720;

    /// <summary>The price in each currency that the player can choose, even if they don't have enough of it.</summary>
    public static List<Currency> GetPayablePrices(this PurchaseCost cost) =>
        cost.GetCurrencyList.FindAll(price => price.getValue > 0 && price.CType != CurrencyType.Max);

    /// <summary>The first price that the player can pay, or else the first one.</summary>
    public static Currency? ChoosePrice(this PurchaseCost cost) =>
        cost.GetPayablePrices().OrderByDescending(price => PersistentDataManager.CanPurchase(price.CType, price.getValue)).FirstOrDefault();

    /// <summary>Shows the price and what the player has, a line for each currency.</summary>
    public static void Costs(this SceneObject column, PurchaseCost cost)
    {
        var lines = column.Column(gap: 0).Named("Costs");
        foreach (var price in cost.GetPayablePrices())
        {
            if (lines.Children.Count > 0)
                lines.Row().Pad(40, 0).Text("Label_Or", Font.Small, Look.MutedText);

            lines.Cost(price.CType, price.getValue);
        }
    }

    /// <summary>A button for each currency. Enter pays with the first one that the player has enough of.</summary>
    public static void AddPriceButtons(this SceneObject popup, PurchaseCost cost, string verb, Action refuse, Action<CurrencyType> pay)
    {
        var answers = popup.Answers();
        var main = cost.ChoosePrice();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = refuse;
        foreach (var price in cost.GetPayablePrices())
        {
            var button = answers.Button(verb).Named($"{price.CType}").Grow();
            if (price == main)
            {
                button.Kind = ButtonKind.Main;
                button.Key = Key.Enter;
            }

            button.ShowPrice(price.CType, price.getValue);
            button.Clicked = () => pay(price.CType);
        }
    }

    /// <summary>Shows the gear's picture, and returns the column beside it for the popup's words.</summary>
    public static SceneObject ColumnBesidePicture(this SceneObject popup, GearStaticData gear)
    {
        var width = popup.Get<Rectangle>()!.Width!.Value / 3;
        var row = popup.Row(28);
        row.LatePicture(gear.GetPicturePath()).Size(width, width * 2 / 3);
        return row.Column(14).Grow();
    }
}
