namespace Kestrova;

/// <summary>The buttons that buy a drone or a weapon and, once the player owns it, equip it.</summary>
public sealed class RightPanelBase : Component
{
    Button m_BuyButton = null!;

    /// <summary>Equips the drone or weapon; hidden once it's equipped.</summary>
    Button m_EquippedButton = null!;
    SceneObject m_equippedText = null!;
    SceneObject prices = null!;

    public static RightPanelBase Build(SceneObject o, Action buy, Action equip) => o.Add<RightPanelBase>(panel =>
    {
        panel.m_equippedText = o.IconText("check", "Label_Equipped", Look.Good, colour: Look.Good).Owner.Parent!.Grow();
        panel.prices = o.Column(12, justify: Align.Centre).Named("Prices").Grow();
        panel.m_BuyButton = o.Button("Label_Unlock", "lock", ButtonKind.Main, Key.B).Height(72);
        panel.m_BuyButton.Clicked = buy;
        panel.m_EquippedButton = o.Button("Label_Equip", "loadout", ButtonKind.Main, Key.E).Height(72);
        panel.m_EquippedButton.Clicked = equip;
    });

    /// <summary>Shows the price of gear that the player doesn't own, with a button to buy it. Gear without a price has no button.</summary>
    public void SetCurrency(PurchaseCost cost)
    {
        prices.Active = cost.GetPayablePrices().Count > 0;
        m_BuyButton.Owner.Active = prices.Active;
        m_equippedText.Active = false;
        m_EquippedButton.Owner.Active = false;
        Utility.DestroyTransformChild(prices);
        prices.Costs(cost);
    }

    /// <summary>Shows "Equipped", or the button that equips the item, in place of the price. It's no handler.</summary>
    public void OnChangedEquip(bool isEquipped)
    {
        prices.Active = false;
        m_BuyButton.Owner.Active = false;
        m_EquippedButton.Owner.Active = !isEquipped;
        m_equippedText.Active = isEquipped;
    }
}
