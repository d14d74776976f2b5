namespace Kestrova;

/// <summary>A subscription: what it brings at once, and its price for a week or a month; or how long the player still has it.</summary>
sealed class SubscriptionIapButton : Component, IStoreCard
{
    public const float Width = 575;
    public const float Height = 560;
    const float PictureHeight = 240;
    const float PriceHeight = 68;

    Button buyButton = null!;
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
        Owner.PictureArea(PictureHeight).Goods(Bundle, pileSizeIndex: 1);
        Owner.Text(Bundle.displayNameKey, Font.Large).Named("Name");
        ShowRewards(Owner, data);
        Owner.FlexibleSpace();
        time = Owner.Text("", Font.Small, Look.SecondaryText).Named("Time");
        buyButton = Owner.Button("").Named("Buy_" + Bundle.pk).Height(PriceHeight);
        buyButton.FocusArea = Owner;
        buyButton.Clicked = () => D_Panel_ConfirmPurchase.Buy(Bundle);
    }

    public static void ShowRewards(SceneObject column, SubscriptionData data)
    {
        foreach (var reward in data.Terms.Rewards)
            column.IconText(Utility.GetContentTypeSprite(reward.ItemCat),
                $"{UGUI.GetRewardName(reward.ItemCat, reward.type)} × {Utility.FormatAmount(reward.quantity)}", colour: Look.PrimaryText);
    }

    public void Refresh()
    {
        var currency = Bundle.GetCurrencyType();
        var price = (int)Bundle.price;
        var isActive = data.isSubscriptionActive;
        buyButton.Usable = !isActive;
        buyButton.Label = isActive ? "Label_Subscribed" : "";
        buyButton.IconAndAmount = isActive ? null : (Utility.GetCurrencySprite(currency), Utility.FormatAmount(price));
        buyButton.IsTooExpensive = !isActive && !PersistentDataManager.CanPurchase(currency, price);
        var period = data.IsMonthly ? "Label_Monthly" : "Label_Weekly";
        time.Value = isActive ? LocalizationPlatform.FormatText("Label_TimeLeft", Utility.FormatDuration(data.TimeLeft)) : period;
    }

    public void Highlight() => Owner.Get<Plate>()!.Colour = Look.Amber;
}
