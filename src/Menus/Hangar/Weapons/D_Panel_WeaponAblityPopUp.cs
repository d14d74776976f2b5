/*
 * Opens one of two notes that share a builder and differ only in popup name and text.
 * WeaponLeftpanel calls them when equipping is refused.
 */
namespace Kestrova;

/// <summary>Tells why a weapon can't be used here.</summary>
[InitializedAtStart]
public sealed class D_Panel_WeaponAblityPopUp : NotePanel
{
    static readonly Popup<DialogOptions> alreadyCarriedPopup = new("InvalidWeaponPopUP_UGUI", Build);
    static readonly Popup<DialogOptions> otherTiersPopup = new("WeaponRudidTierMismatchPopUP_UGUI", Build);

    static void Build(SceneObject o, DialogOptions options)
    {
        var dialog = o.Add<D_Panel_WeaponAblityPopUp>(p => p.options = options);
        var panel = o.Popup(options.Title, 560);
        panel.Paragraph(options.Body, Look.PrimaryText);
        dialog.BuildAnswer(panel);
    }

    /// <summary>
    /// For a weapon that the current drone has equipped already.
    /// </summary>
    public static void OpenAlreadyCarried() =>
        alreadyCarriedPopup.Open(new() { Title = "Label_AlreadyCarried", Body = "Label_AlreadyCarriedDesc" });

    /// <summary>
    /// For a weapon whose tier doesn't match the drone's, even one just bought.
    /// </summary>
    public static void OpenOtherTiers() => otherTiersPopup.Open(new() { Title = "Label_OtherTiers", Body = "Label_OtherTiersDesc" });
}
