namespace Kestrova;

/// <summary>A label on a pack's picture: its discount, its bonus, or that it is new or popular.</summary>
static class Stamp
{
    public static string GetText(ContentBundleStaticData bundle)
    {
        var regular = bundle.GetOrignalPrice;
        var price = bundle.price;
        var item = bundle.items.FirstOrDefault();
        if (bundle.IsOnDiscount && price < regular)
            return FormatSaving((int)MathF.Round(100 * (1 - price / regular)));

        if (bundle.IsOnDiscount && item?.HasBonus() == true)
        {
            var usualAmount = item._amount;
            return $"+{Utility.FormatPercent(100 * (item.amount - usualAmount) / usualAmount)}";
        }

        if (bundle.IsNewItem)
            return "Label_NewItem";

        return bundle.IsHotSelling ? "Label_Popular" : "";
    }

    public static string FormatSaving(int percent) => LocalizationPlatform.FormatText("Label_SavePercent", $"{percent}");

    public static void Show(SceneObject pictureArea, string text)
    {
        if (text == "")
            return;

        var stamp = pictureArea.Row().Pad(14, 6).Left(18).Top(18).Named("Stamp");
        stamp.Add<Plate>(p => { p.Kind = PlateKind.Plain; p.Colour = Look.Amber; });
        stamp.Text(text, Font.Label with { Weight = Weight.SemiBold }, Look.Ink);
    }
}
