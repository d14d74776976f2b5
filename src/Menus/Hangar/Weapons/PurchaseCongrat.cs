/*
 * Presents a bought weapon with its picture and description, and runs the caller's callback once
 * the player leaves. The Continue button goes through OnExit, so the callback hangs on that method
 * and not on the button.
 */
namespace Kestrova;

/// <summary>Shows the weapon that the player has just bought.</summary>
[InitializedAtStart]
public sealed class PurchaseCongrat : PopUpBase
{
    sealed record Inputs(WeaponStaticData Weapon, Action Then);

    static readonly Popup<Inputs> popup = new("RudidWeaponPurchase", (o, inputs) =>
    {
        var dialog = o.Add<PurchaseCongrat>(p =>
        {
            p.IsBackPerform = false;
            p.then = inputs.Then;
        });
        var weapon = inputs.Weapon;
        var kind = LocalizationPlatform.GetTranslatedText($"Label_{weapon.type}");
        var name = LocalizationPlatform.GetTranslatedText(weapon.nameKey);
        // The kind is passed twice, as arguments 0 and 2, with the name between them.
        var panel = o.Popup(LocalizationPlatform.FormatText("L_WeaponPurchaseMsg", kind, name, kind), 560);
        panel.LatePicture(weapon.GetPicturePath()).Height(240);
        panel.Paragraph(weapon.descriptionKey, Look.PrimaryText);
        panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => dialog.OnExit();
    });

    Action then = null!;

    public static void Open(WeaponStaticData weapon, Action then) => popup.Open(new(weapon, then));

    public override void OnExit(params string[] parameters)
    {
        // The base exit runs before the callback, which may itself open a popup: WeaponLeftpanel
        // equips the weapon there, and a tier mismatch opens a note.
        base.OnExit(parameters);
        then();
    }
}
