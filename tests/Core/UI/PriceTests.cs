/*
 * Checks how a cost in one or two currencies is spread over the price icons of a shop. The test
 * framework makes a new instance for each row of data, so each starts with a fresh player and
 * shop, and Dispose ends that player's game.
 */
namespace Kestrova.Tests;

public sealed class PriceTests : IDisposable
{
    sealed class Shop : Q_Panel;

    /// <summary>
    /// Field initialisers run before the constructor's body, so the game exists when the shop's
    /// objects are made.
    /// </summary>
    readonly NewPlayer player = new();
    readonly Shop shop;

    public PriceTests()
    {
        var screen = new SceneObject("Shop").Screen();
        shop = screen.Add<Shop>(s =>
        {
            s.PrimaryCurrency = PriceIconInfo.Build(screen);
            s.SecondaryCurrency = PriceIconInfo.Build(screen);
        });
    }

    public void Dispose() => player.Dispose();

    static string GetShownPrice(PriceIconInfo? price) => price!.Owner.Active ? $"{price.Label.Icon} {price.Label.Amount}" : "";

    /// <summary>The price in cash and in gold; -1: not sold for that currency.</summary>
    [Theory]
    [InlineData(1200, -1, "cash 1,200", "", "cash 1,200")]
    [InlineData(1200, 50, "cash 1,200", "gold 50", "cash 1,200")]
    [InlineData(0, 50, "", "gold 50", "")]
    [InlineData(1200, 0, "cash 1,200", "", "cash 1,200")]
    public void Each_currency_of_a_price_has_its_place(int cash, int gold, string first, string second, string alone)
    {
        var cost = new PurchaseCost();
        foreach (var (type, amount) in new[] { (CurrencyType.Standard, cash), (CurrencyType.Premium, gold) })
            if (amount >= 0)
                cost.SetCurrency(type, $"{amount}");

        UGUI.SetCurrency(cost, shop.PrimaryCurrency, shop.SecondaryCurrency);
        Assert.Equal(first, GetShownPrice(shop.PrimaryCurrency));
        Assert.Equal(second, GetShownPrice(shop.SecondaryCurrency));
        // With a single place only cash is shown; gold does not move up when cash is 0.
        UGUI.SetCurrency(cost, shop.SecondaryCurrency!);
        Assert.Equal(alone, GetShownPrice(shop.SecondaryCurrency));

        shop.SetCurrencyIcon(cost);
        Assert.Equal(cash, shop.PrimaryCurrency!.GetCost);
        // Unlike UGUI.SetCurrency, which hides an amount of 0, this keeps the gold icon for it.
        Assert.Equal(gold >= 0, shop.SecondaryCurrency!.Owner.Active);
    }
}
