namespace Kestrova;

/// Brackets around a unit that a weapon is after, with its distance; and what lessons say about it.
public sealed partial class UIUnitIdentScript
{
    const float LockTime = 0.2f, Person = 2.2f, Least = 64, Air = 1.3f;

    Brackets? imageLockedOn;
    Text? distance;
    GameSoundScript? soundLockedOn;
    SceneObject? tutorial;
    Text? m_ftueText;
    bool m_isLockedOn;

    public void OnLockedOn()
    {
        if (CanvasHUDMain.Instance is not { canvasControls.SelectedWeaponValid: true })
            return;
        m_isLockedOn = true;
        soundLockedOn ??= Owner.Voice("lock_tone");
        soundLockedOn.PlaySound();
        imageLockedOn ??= BuildTarget();
        imageLockedOn.Owner.Active = true;
        imageLockedOn.Close(LockTime);
    }

    public void OnLockLost()
    {
        m_isLockedOn = false;
        imageLockedOn?.Owner.Active = false;
    }

    Brackets BuildTarget()
    {
        var target = Owner.Box("Target");
        var words = target.Column(4, Align.Start).Free().Named("Words");
        words.Get<Rectangle>()!.AnchorMin = new(1, 0);
        words.Left(16).Top(8);
        words.Text("Label_TargetLocked", Font.Value, Look.Amber).IsOutlined = true;
        distance = words.Text("", new(22, Weight.SemiBold));
        distance.IsOutlined = true;
        return target.Add<Brackets>(b => (b.Length, b.IsOutlined) = (34, true));
    }

    void FollowTarget()
    {
        if (!m_isLockedOn || imageLockedOn is not { } brackets || CanvasHUDMain.Eye is not { } camera
            || m_3dUnitRef is not { } unit)
            return;
        var away = Vector3.Distance(camera.Position, unit.Position);
        var pixels = Screen.Height / (2 * away * MathF.Tan(camera.FieldOfView * MathF.PI / 360));
        var metres = unit.Get<BoxCollider>() is { } box ? MathF.Max(box.Size.X, box.Size.Z) : Person;
        var side = MathF.Max(Least, MathF.Round(metres * Air * pixels / Game.Current.Canvases.Scale / 8) * 8);
        brackets.Rect.Over = camera.ToScreen(Sight.MiddleOf(unit)) is var at ? new(at.X, at.Y) : default;
        (brackets.Rect.Width, brackets.Rect.Height) = (side, side);
        distance!.Value = $"{away:0} m";
    }

    /// Words at the unit, for lessons.
    public void SetFtueText(string text)
    {
        BuildTutorial();
        m_ftueText!.Value = text;
    }

    public void SetFtuePanel(bool visible)
    {
        BuildTutorial();
        tutorial!.Active = visible;
    }

    void BuildTutorial()
    {
        if (tutorial != null)
            return;
        tutorial = Owner.TipPlate("").Hidden().Bottom(60);
        m_ftueText = tutorial.GetBelow<Text>(inactiveToo: true);
    }
}
