namespace Kestrova;

/// <summary>A subscription: what it brings at once, and its price for a week or a month; or how long the player still has it.</summary>
sealed class SubscriptionIapButton : Component, IStoreCard
{
    public const float Width = 575;
    public const float Height = 560;
    const float Field = 240;
    const float Price = 68;

    Button buy = null!;
    Text time = null!;

    SubscriptionData data = null!;
    public ContentBundleStaticData Bundle => data.Bundle;

    public static SubscriptionIapButton Build(SceneObject parent, SubscriptionData data) =>
        parent.Panel().Named(data.Bundle.pk).Size(Width, Height).Add<SubscriptionIapButton>(card =>
        {
            card.data = data;
            card.Build();
            card.Refresh();
        });

    void Build()
    {
        Owner.Field(Field).Goods(Bundle, size: 1);
        Owner.Text(Bundle.displayNameKey, Font.Name).Named("Name");
        ShowRewards(Owner, data);
        Owner.Gap();
        time = Owner.Text("", Font.Small, Look.Text2).Named("Time");
        buy = Owner.Button("").Named("Buy_" + Bundle.pk).Height(Price);
        buy.Frame = Owner;
        buy.Clicked = () => D_Panel_ConfirmPurchase.Buy(Bundle);
    }

    public static void ShowRewards(SceneObject column, SubscriptionData data)
    {
        foreach (var reward in data.Terms.Rewards)
            column.Fact(Utility.GetContentTypeSprite(reward.ItemCat),
                $"{UGUI.GetRewardName(reward.ItemCat, reward.type)} × {Utility.Amount(reward.quantity)}", colour: Look.Text);
    }

    public void Refresh()
    {
        var currency = Bundle.GetCurrencyType();
        var price = (int)Bundle.price;
        var isActive = data.isSubscriptionActive;
        buy.Usable = !isActive;
        buy.Label = isActive ? "Label_Subscribed" : "";
        buy.Price = isActive ? null : (Utility.GetCurrencySprite(currency), Utility.Amount(price));
        buy.IsTooDear = !isActive && !PersistentDataManager.CanPurchase(currency, price);
        var period = data.IsMonthly ? "Label_Monthly" : "Label_Weekly";
        time.Value = isActive ? LocalizationPlatform.GetTranslatedText("Label_TimeLeft").Fill(Utility.Duration(data.TimeLeft)) : period;
    }

    public void Mark() => Owner.Get<Plate>()!.Colour = Look.Amber;
}
