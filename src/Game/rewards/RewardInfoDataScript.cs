namespace Kestrova;

/// Shows rewards beside each other, each with its picture, amount and name.
public sealed class RewardInfoDataScript : Component
{
    const float Height = 146;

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
        var isGear = item is RudidRewadItem or WeaponRewardItem;
        if (isGear && UGUI.GetDailyRewardTexture(item._type, item._itemName, isThumbnail: true) is { } picture)
            column.Box("Picture").Size(150, 92).Add<Image>(i => i.Picture = picture);
        else
            column.Icon(Utility.GetContentTypeSprite(item._type), 46, Look.OfIcon(Utility.GetContentTypeSprite(item._type), Look.Text));
        if (!isGear)
            column.Text($"+{Utility.Amount(item._quantity)}", Font.Name);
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
    public static RewardInfoDataScript RewardList(this SceneObject o) =>
        o.Row(16, Align.Stretch).Even().Named("Rewards").Add<RewardInfoDataScript>();
}
