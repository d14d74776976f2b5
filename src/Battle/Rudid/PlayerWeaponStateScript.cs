/*
 * Puts a word and a colour into the Text of its own object as PlayerWeaponControllerScript reports
 * changes of the chosen weapon; without a Text, the calls do nothing.
 */
using SkiaSharp;

namespace Kestrova;

/// <summary>Says on the screen what keeps the chosen weapon from firing.</summary>
public sealed class PlayerWeaponStateScript : Component
{
    protected override void OnStarted() => ShowReady();

    public void ShowReady() => Show("", Look.Good);
    public void ShowWaiting() => Show("", Look.Amber);
    public void ShowReloading() => Show("Reloading", Look.Bad);
    public void ShowOverheated() => Show("Overheated", Look.Bad);

    void Show(string state, SKColor colour)
    {
        if (Get<Text>() is not { } text)
            return;

        text.Value = state;
        text.Colour = colour;
    }
}
