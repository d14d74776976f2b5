namespace Kestrova;

partial class WeaponSlotButton
{
    const float DimmedOpacity = 0.3f;

    LatePicture picture = null!;
    Image icon = null!;
    Image overlay = null!;
    Image star = null!;
    Text name = null!;
    Text remark = null!;
    Button button = null!;

    public static WeaponSlotButton Build(SceneObject row, int index)
    {
        var tile = row.EmptyButton($"Slot{index + 1}", ButtonKind.Tile);
        return tile.Owner.Add<WeaponSlotButton>(slot =>
        {
            slot.m_SlotIndex = index;
            slot.button = tile;
            tile.Clicked = slot.onSlotBtnClick;
            slot.picture = tile.Owner.LatePicture().Left(10).Top(32).Right(10).Height(92);
            slot.icon = tile.Owner.Icon("cannon", 26, Look.SecondaryText).At(13, 13);
            slot.overlay = tile.Owner.Icon("lock", 34, Look.MutedText).Top(60);
            if (Key.Digit1 + index <= Key.Digit9)
            {
                tile.Key = Key.Digit1 + index;
                tile.Owner.KeyCap(tile.Key).Right(11).Top(11);
            }

            slot.name = tile.Owner.Text("", new(20, Weight.SemiBold)).Left(14).Right(8).Bottom(40);
            var line = tile.Owner.Row(6).Left(14).Right(8).Bottom(12);
            slot.star = line.Icon("star", 20, Look.Amber);
            slot.remark = line.Text("", Font.Small, Look.SecondaryText);
        });
    }

    public bool IsChosen { set => button.IsChosen = value; }

    /// <summary>Shows the weapon. An empty slot shows faintly what fits it; a slot that the drone doesn't have shows a lock.</summary>
    void Show(bool isFilled)
    {
        var weapon = isFilled ? equipedWeaponData : null;
        icon.Icon = Utility.GetSpriteType(SlotType);
        overlay.Owner.Active = !IsAvailable;
        picture.Owner.Active = IsAvailable;
        star.Owner.Active = isFilled;
        picture.Path = equipedWeaponData?.GetPicturePath() ?? "";   // in an empty slot, a weapon that would fit
        picture.Opacity = isFilled ? 1 : DimmedOpacity;
        name.Value = weapon?.nameKey ?? SlotTypeText;
        name.Colour = isFilled ? Look.PrimaryText : Look.SecondaryText;
        remark.Value = weapon?.FormatShortRating() ?? (IsAvailable ? "Label_EmptySlot" : selectedRudidData.FormatOpeningLevel(m_SlotIndex));
        button.Tip = weapon?.FormatRatingAndChapters();
    }
}
