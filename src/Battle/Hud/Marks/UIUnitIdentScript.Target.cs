namespace Kestrova;

/// <summary>Brackets around a unit that a weapon is after, with its distance.</summary>
public sealed partial class UIUnitIdentScript
{
    const float LockTime = 0.2f;
    const float PersonWidth = 2.2f;
    const float MinSquareSize = 80;
    const float SquareSizeFactor = 1.3f;

    /// <summary>The square's size changes in steps of so many canvas units, so that it doesn't tremble.</summary>
    const float SquareStep = 8;
    const float LabelOffset = -48;

    Brackets? imageLockedOn;
    Text? distanceText;
    Rectangle targetWords = null!;
    GameSoundScript? soundLockedOn;
    bool m_isLockedOn;
    UnitMark targetMark = null!;
    Bar targetHealth = null!;
    int targetMetres;

    /// <summary>The brackets take the place of the mark, which would hide what the player aims at.</summary>
    bool IsLockedOnInView => m_isLockedOn && m_isOnScreen;

    public void OnLockedOn()
    {
        if (CanvasHUDMain.Instance is not { canvasControls.SelectedWeaponValid: true })
            return;   // the selected weapon can't fire now

        m_isLockedOn = true;
        soundLockedOn ??= Owner.AddSound("lock_tone");
        soundLockedOn.PlaySound();
        imageLockedOn ??= BuildTarget();
        targetMark.Side = Side;
        targetMark.Icon = mark.Icon;
        targetHealth.Value = m_HealthFactor;
        targetHealth.Colour = UnitMark.ColourOf(Side);
        targetHealth.SkipAnimation();
        imageLockedOn.ShrinkOntoTarget(LockTime);
        ShowParts();
    }

    public void OnLockLost()
    {
        m_isLockedOn = false;
        ShowParts();
    }

    Brackets BuildTarget()
    {
        var target = Owner.Box("Target");
        var state = target.Row(8).Top(-48).Size(142, 38);
        targetMark = state.UnitMark(Side, mark.Icon is null ? 8 : 15);
        targetHealth = state.Bar(BarKind.Health, 1).Size(96, 14);
        var column = target.Column(gap: 0, Align.Start).IgnoreLayout().Named("Words").Left(16);
        targetWords = column.Get<Rectangle>()!;
        targetWords.AnchorMin = new(1, 0);
        column.Text("Label_TargetLocked", Font.Emphasis, Look.Amber).IsOutlined = true;
        distanceText = column.Text("", new(22, Weight.SemiBold));
        distanceText.IsOutlined = true;
        return target.Add<Brackets>(b => { b.Length = 24; b.IsOutlined = true; });
    }

    /// <summary>Puts a square around a unit, as large as the unit looks from the camera.</summary>
    public static void Surround(Rectangle square, SceneObject unit, Camera camera)
    {
        var targetDistance = Vector3.Distance(camera.Position, unit.Position);
        var pixelsPerMetre = Screen.Height / (2 * targetDistance * MathF.Tan(camera.FieldOfView * MathF.PI / 360));
        var metres = unit.Get<BoxCollider>() is { } box ? MathF.Max(box.Size.X, box.Size.Z) : PersonWidth;
        var canvasSize = metres * pixelsPerMetre / Game.Current.Canvases.Scale;
        var side = MathF.Max(MinSquareSize, MathF.Round(canvasSize * SquareSizeFactor / SquareStep) * SquareStep);
        var screenPoint = camera.ToScreen(Sight.MiddleOf(unit));
        square.FixedWindowPosition = new(screenPoint.X, screenPoint.Y);
        square.Width = side;
        square.Height = side;
    }

    void UpdateLockBrackets()
    {
        if (!IsLockedOnInView || imageLockedOn is not { } brackets || CanvasHUDMain.PlayerCamera is not { } camera)
            return;

        if (m_3dUnitRef is not { } unit)
            return;

        Surround(brackets.Rect, unit, camera);
        // The words keep away from the crosshair.
        var isBelow = brackets.Rect.FixedWindowPosition!.Value.Y > Screen.Height / 2f;
        targetWords.Top = isBelow ? null : LabelOffset;
        targetWords.Bottom = isBelow ? LabelOffset : null;
        targetHealth.Value = m_HealthFactor;
        var metresNow = (int)Vector3.Distance(camera.Position, unit.Position);
        if (metresNow == targetMetres)
            return;

        targetMetres = metresNow;
        distanceText!.Value = FormatMetres(metresNow);
    }
}
