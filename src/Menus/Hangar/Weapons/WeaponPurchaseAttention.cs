/*
 * Builds a popup that describes one weapon and runs a callback if the player proceeds. Open hands
 * the weapon and the callback to the popup, whose builder stores the callback on the dialog. Both
 * buttons end in OnExit, and the argument passed there tells the answers apart.
 */
namespace Kestrova;

/// <summary>Asks whether to buy a weapon that the drone has no slot for.</summary>
[InitializedAtStart]
public sealed class WeaponPurchaseAttention : PopUpBase
{
    sealed record Inputs(WeaponStaticData Weapon, Action Yes);

    static readonly Popup<Inputs> popup = new("WeaponPurchaseAttention", (o, inputs) =>
    {
        var dialog = o.Add<WeaponPurchaseAttention>(p =>
        {
            p.backInput = false;
            p.yes = inputs.Yes;
        });
        var weapon = inputs.Weapon;
        var kind = LocalizationPlatform.GetTranslatedText($"Label_{weapon.type}");
        var panel = o.Popup(weapon.FormatHeading());
        var words = panel.ColumnBesidePicture(weapon);
        words.Paragraph(LocalizationPlatform.FormatText("L_WeapPurMgs", kind), Look.PrimaryText);
        // A null or empty result fails the pattern, so the amber line is left out instead of
        // standing blank.
        if (weapon.FormatUsableChapters() is { Length: > 0 } chapters)
            words.Text(chapters, colour: Look.Amber);

        words.Paragraph(GearTexts.FillName("L_WeapPur", weapon), Look.PrimaryText);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = () => dialog.OnExit();
        answers.Button("L_Proceed", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => dialog.OnExit(Q_Panel.YesAnswer);
    });

    Action yes = null!;

    public static void Open(WeaponStaticData weapon, Action yes) => popup.Open(new(weapon, yes));

    public override void OnExit(params string[] parameters)
    {
        base.OnExit(parameters);
        // "Not now" passes no parameters, so the pattern fails and the callback isn't run.
        if (parameters is [Q_Panel.YesAnswer, ..])
            yes();
    }
}
