using System.Collections.Immutable;

namespace Kestrova;

/// <summary>
/// Finds its way through the menus as a new player does: does what a lesson shows, and else presses the amber button. Together with an
/// <see cref="AutoPlayer"/>, which flies and answers popups, it plays the whole campaign.
/// </summary>
public sealed class MenuAutoPlayer : Component
{
    const float ReadingTime = 1.5f;

    /// <summary>Seconds on one screen after which the amber button counts as leading nowhere.</summary>
    const float MaxTryTime = 10;

    /// <summary>Seconds between two steps of the focus.</summary>
    const float FocusInterval = 0.1f;

    /// <summary>Buttons for when the amber one leads nowhere: the mission asks for gear that the player lacks, or can't pay yet.</summary>
    static readonly ImmutableArray<string> fallbackButtons = ["Label_Upgrade", "Label_FrontLine"];

    InputDevices device;

    /// <summary>The control to which the focus is being moved.</summary>
    Control? targetControl;

    float readingSeconds;
    float triedSince;
    string triedScreen = "";
    int waysTried;

    public static MenuAutoPlayer AddToGame(InputDevices device)
    {
        var owner = new SceneObject(nameof(MenuAutoPlayer));
        owner.KeepAcrossScenes();
        return owner.Add<MenuAutoPlayer>(player => player.device = device);
    }

    protected override void OnFrame()
    {
        if (Q_StateManager.self is not { IsPopupActive: false, ActiveScreen: { IsMoving: false } screen } || screen is CanvasHUDMain)
        {
            readingSeconds = 0;
            targetControl = null;
            return;
        }

        readingSeconds += Time.RealDelta;
        if (readingSeconds < (targetControl is null ? ReadingTime : FocusInterval))
            return;

        readingSeconds = 0;
        if (targetControl.NullIfDestroyed() is { } control)
            GoTo(control);
        else
            Act(screen.Owner.Name);
    }

    void Act(string screen)
    {
        if (screen != triedScreen)
        {
            triedScreen = screen;
            triedSince = Time.RealNow;
        }

        var controls = Game.Current.Controls();
        var mainButton = controls.FindLast(control => control is Button { Kind: ButtonKind.Main, Usable: true, IsTooExpensive: false });
        if (FtueManager.self is { ISFtueActive: true, LitButtons: [var lit, ..] })
            Use(lit);
        else if (mainButton != null && Time.RealNow - triedSince < MaxTryTime)
            Use(mainButton);
        else
        {
            triedSince = Time.RealNow;
            var buttonName = fallbackButtons[waysTried % fallbackButtons.Length];
            waysTried++;
            if (controls.Find(control => control.Owner.Name == buttonName) is { Usable: true } other)
                Use(other);
            else
                AutoPlayerInput.Tap(Key.Escape);
        }
    }

    void Use(Control control)
    {
        if (device == InputDevices.Mouse || control.Key is not (Key.None or Key.Enter))
            AutoPlayerInput.Use(control, device);
        else
            GoTo(control);
    }

    /// <summary>Presses Enter if the control has the focus, or if nothing has and Enter is its key; else Tab.</summary>
    void GoTo(Control control)
    {
        var focused = Game.Current.Canvases.Focused;
        var isThere = focused == control || (focused is null && (control.Key == Key.Enter || FtueManager.self?.ISFtueActive == true));
        AutoPlayerInput.Tap(isThere ? Key.Enter : Key.Tab);
        targetControl = isThere ? null : control;
    }
}
