/*
 * Switches between the ways to get an item and to use it. Build makes the buy button, a line for a
 * second price, the equip button and the "equipped" mark, all in one container. The owner then
 * calls SetCurrency for an item the player lacks, or OnChangedEquip for one he has, and each of
 * them sets all four parts.
 */
namespace Kestrova;

/// Sells a drone or a weapon, and takes it into use once the player has it.
public sealed class RightPanelBase : Component
{
    Button m_BuyButton = null!, m_EquippedButton = null!;
    SceneObject m_equipText = null!, m_OrTextObject = null!;
    Price SecondaryCurrency = null!;

    public static RightPanelBase Build(SceneObject o, Action buy, Action equip) => o.Add<RightPanelBase>(it =>
    {
        it.m_equipText = o.Fact("check", "Label_Equipped", Look.Good, colour: Look.Good).Owner.Parent!;
        it.m_OrTextObject = o.Row(12).Named("Or");
        it.m_OrTextObject.Gap();
        it.m_OrTextObject.Text("Label_Or", colour: Look.Text2);
        it.SecondaryCurrency = it.m_OrTextObject.Price("gold", "");
        it.m_OrTextObject.Gap();
        (it.m_BuyButton = o.Button("Label_Unlock", "lock", ButtonKind.Main, Key.B).Height(72)).Clicked = buy;
        (it.m_EquippedButton = o.Button("Label_Equip", "loadout", ButtonKind.Main, Key.E).Height(72)).Clicked = equip;
    });

    /// What an item costs that the player doesn't have yet.
    public void SetCurrency(PurchaseCost cost)
    {
        // Entries of 0 or less drop out first. Prices of 0 and 50 leave one, which goes on the buy
        // button, and the "or" line stays hidden. With 300 and 50 the button shows 300 and the
        // line shows 50.
        var prices = cost.GetCurrencyList.FindAll(price => price.getValue > 0);
        (m_BuyButton.Owner.Active, m_OrTextObject.Active) = (true, prices.Count > 1);
        m_EquippedButton.Owner.Active = m_equipText.Active = false;
        if (prices.Count > 0)
            m_BuyButton.Price = (Utility.GetCurrencySprite(prices[0].CType), Utility.Amount(prices[0].getValue));
        // The line has room for one more price, so a third entry would not be shown.
        if (prices.Count > 1)
            (SecondaryCurrency.Icon, SecondaryCurrency.Amount) =
                (Utility.GetCurrencySprite(prices[1].CType), Utility.Amount(prices[1].getValue));
    }

    public void OnChangedEquip(bool equipped)
    {
        // Equip button and mark exclude each other: an item in use shows the mark, another owned
        // one the button.
        m_BuyButton.Owner.Active = m_OrTextObject.Active = false;
        (m_EquippedButton.Owner.Active, m_equipText.Active) = (!equipped, equipped);
    }
}
