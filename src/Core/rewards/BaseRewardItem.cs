namespace Kestrova;

/// <summary>One reward on a card: its icon, how much it is, and its name.</summary>
public class BaseRewardItem : Component
{
    /// <summary>The card's size, compared with a card of the usual height.</summary>
    public float Size = 1;

    /// <summary>May let the amount count up. It is given an action that shows a share of the amount.</summary>
    public Action<Action<float>> Counter = show => show(1);

    public void OnInit(RewardItem item)
    {
        var column = Owner.Column(2, Align.Centre);
        var isGear = item is RudidRewadItem or WeaponRewardItem;
        var icon = item.Icon();
        if (GetTexture(item) is { } picture)
            column.Box("Picture").Size(150, isGear ? 92 : 46 * Size).Add<Image>(i => i.Picture = picture);
        else
            column.Icon(icon, 46 * Size, Look.GetIconColour(icon, Look.Text));

        if (!isGear)
        {
            var amount = column.Text("", Font.Name.Times(Size), item._quantity > 0 ? Look.Text : Look.Text3).Named("Amount");
            Counter(share => amount.Value = $"+{Utility.Amount(share < 1 ? (int)(item._quantity * share) : item._quantity)}");
        }

        column.Text(NameOf(item), Font.Small, Look.Text2);
    }

    /// <summary>A picture that takes the icon's place; null for the icon.</summary>
    protected virtual Picture? GetTexture(RewardItem item) => null;

    public static string NameOf(RewardItem item) => item switch
    {
        CurrencyRewardItem currency => UGUI.GetRewardName(currency._currencyType),
        EnergyRewardItem => UGUI.GetRewardName(CurrencyType.Energy),
        _ => UGUI.GetRewardName(item._type, item._itemName),
    };
}
