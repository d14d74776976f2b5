namespace Kestrova;

/// Shows rewards beside each other, each with its picture, amount and name.
public sealed class RewardInfoDataScript : Component
{
    public float Height;

    /// Lets amounts run up: it gets what shows a share of each. Without it they stand at once.
    public Action<Action<float>> Counter = show => show(1);

    public void OnPopulateRewardFormRankUp(RewardStaticData? reward) => OnPopulateRewardFormResult(reward?.RewardItemList);

    public void OnPopulateRewardFormResult(IEnumerable<RewardItem>? items)
    {
        OnClear();
        foreach (var item in items ?? [])
            OnPopulateInboxReward(item);
    }

    public void OnPopulateRewardFromMissionSelect(MissionStaticData mission) =>
        OnPopulateRewardFormRankUp(RewardViews.Pay(mission));

    /// One more.
    public void OnPopulateInboxReward(RewardItem? item)
    {
        if (item is null)
            return;
        var card = Owner.Box(item._itemName).Height(Height);
        card.Add<Plate>(p => p.Kind = PlateKind.Field);
        var column = card.Column(2, Align.Centre);
        var grown = Height / RewardListView.Usual;
        var isGear = item is RudidRewadItem or WeaponRewardItem;
        if (isGear && UGUI.GetDailyRewardTexture(item._type, item._itemName, isThumbnail: true) is { } picture)
            column.Box("Picture").Size(150, 92).Add<Image>(i => i.Picture = picture);
        else
            column.Icon(Utility.GetContentTypeSprite(item._type), 46 * grown, Look.OfIcon(Utility.GetContentTypeSprite(item._type), Look.Text));
        if (!isGear)
        {
            var amount = column.Text("", Font.Name.Times(grown), item._quantity > 0 ? Look.Text : Look.Text3).Named("Amount");
            Counter(share => amount.Value = $"+{Utility.Amount(share < 1 ? (int)(item._quantity * share) : item._quantity)}");
        }
        column.Text(item switch
        {
            CurrencyRewardItem currency => UGUI.GetRewardName(currency._currencyType),
            EnergyRewardItem => UGUI.GetRewardName(CurrencyType.Energy),
            _ => UGUI.GetRewardName(item._type, item._itemName),
        }, Font.Small, Look.Text2);
    }

    public void OnClear() => Utility.DestroyTransformChild(Owner);
}

static class RewardListView
{
    public const float Usual = 146;

    public static RewardInfoDataScript RewardList(this SceneObject o, float height = Usual) =>
        o.Row(16, Align.Stretch).Even().Named("Rewards").Add<RewardInfoDataScript>(list => list.Height = height);
}
