/*
 * Shows one booster as a tile with picture, name, owned count and a toggle for taking it along.
 * Build stores the gift and the parts in the component, and they must be set before OnCreated
 * runs, because that method fills them in at once. A press on the toggle only sends a request
 * through MessageManagerScript. The tile reads the stored state again when an event with its own
 * type comes back, or when UpdateSlot is called.
 */
namespace Kestrova;

/// <summary>A booster: how many the player holds, and whether the next mission uses one.</summary>
public sealed class EnhancementSlotButton : Component
{
    Text m_Amount = null!;
    Toggle m_EquipedButton = null!;
    /// <summary>
    /// -1 means that no count was shown yet, so the first update stays still: going from -1 to 3
    /// shows no motion, but from 3 to 4 the number pops up.
    /// </summary>
    int amount = -1;

    /// <summary>The booster that this button shows.</summary>
    public GiftStaticData GetGiftData { get; private set; } = null!;

    public bool IsFocused => Get<Button>()!.IsFocused || m_EquipedButton.IsFocused;

    /// <summary>
    /// Takes the gift's first attribute, else looks one up by the gift's key. Both can fail, so
    /// callers must expect null.
    /// </summary>
    public static ItemAttributeStaticData? FindDisplayInfo(GiftStaticData gift) =>
        gift.attributesList.FirstOrDefault() ?? StaticDataFinder.GetItemAttribute($"Gift_{gift.pk}");

    public static EnhancementSlotButton Build(SceneObject row, GiftStaticData gift)
    {
        var tile = row.EmptyButton(gift.pk, ButtonKind.Card);
        return tile.Owner.Add<EnhancementSlotButton>(button =>
        {
            button.GetGiftData = gift;
            tile.Owner.Picture($"DailyRewardIcon/{FindDisplayInfo(gift)?.spriteName}").At(20, 20).Size(84, 84);
            button.m_Amount = tile.Owner.Text("", Font.Large).Named("Amount").Right(24).Top(20);
            tile.Owner.Text(FindDisplayInfo(gift)?.nameKey ?? "", Font.Emphasis).Left(20).Right(12).Top(108).Height(68).Wraps = true;
            var equipRow = tile.Owner.Row(8).Left(20).Right(20).Bottom(16).Named("Equip");
            equipRow.Text("Label_TakeAlong", Font.Small, Look.SecondaryText).Grow();
            button.m_EquipedButton = equipRow.Toggle("Take" + gift.pk);
            button.m_EquipedButton.Clicked = () => MessageManagerScript.EquipEnhancement((int)gift.type);
        });
    }

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.EquipBoosterEventList, EquippedSlot);
        UpdateSlot();
    }

    /// <summary>Updates the button after its booster was equipped or put back.</summary>
    void EquippedSlot(int type)
    {
        if (type == (int)GetGiftData.type)
            UpdateSlot();
    }

    public void UpdateSlot()
    {
        // The count comes first, because UpdateEquipped reads amount to decide whether the toggle
        // can be used.
        UpdateAmount();
        UpdateEquipped();
    }

    /// <summary>Shows how many of these boosters the player has. The number pops up when it grows.</summary>
    void UpdateAmount()
    {
        var ownedCount = PersistentDataManager.GetNumGifts(GetGiftData.pk);
        m_Amount.Value = $"{ownedCount}";
        if (amount != -1 && amount < ownedCount)
            Motion.PopUp(m_Amount.Owner);

        // Stored only after the comparison above, which needs the previous count.
        amount = ownedCount;
    }

    void UpdateEquipped()
    {
        var isEquipped = PersistentDataManager.IsBoosterEquiped(GetGiftData.type);
        m_EquipedButton.IsOn = isEquipped;
        m_EquipedButton.Usable = amount > 0;
    }
}
