/*
 * Builds the objects that the notices use: the layer for floating texts, the text for gathered
 * things, the challenge banner, and the corner with combo, event multiplier and points. OnCreated
 * calls Build before it sets the timer and the listeners, so the null! fields are filled when the
 * first message or check arrives. The banner and both multiplier labels start hidden;
 * ShowChallenges turns the banner on and off.
 */
namespace Kestrova;

partial class CanvasHUDNotifications
{
    SceneObject objChallenge = null!;

    /// <summary>The label with the combo's multiplier; no points to add.</summary>
    SceneObject objComboAdd = null!;

    SceneObject objMultiplierEvent = null!;

    /// <summary>Holds all floating texts, and fills the screen.</summary>
    SceneObject floatingTextCenter = null!;
    CanvasGroup challengeWords = null!;
    Image imageChallengeComplete = null!;
    Text textChallenge = null!;
    Text textScoreAdd = null!;

    /// <summary>Rises where the player has gathered something, and says how much.</summary>
    Text textResource = null!;
    Bar comboBar = null!;
    Tween? comboTween;

    void Build()
    {
        floatingTextCenter = Owner.Box("Floating").Fill();
        textResource = Owner.Text("", Font.PanelTitle, Look.Good).Named("Gathered");
        textResource.IsOutlined = true;

        objChallenge = Owner.Glass("Challenge", Look.Amber).Top(104).Size(488, 62).Hidden().KeepUnitMarksAway();
        var words = objChallenge.Row(14);
        // Sits on the row inside the glass, so icon and name can fade together while the banner
        // itself unfolds by its scale.
        challengeWords = words.Add<CanvasGroup>();
        imageChallengeComplete = words.Icon("check", 32);
        textChallenge = words.Text("", new(22, Weight.SemiBold)).Named("Name").Grow();

        var corner = Owner.Column(4, Align.End).Right(138).Top(112).Named("Combo").KeepUnitMarksAway();
        objComboAdd = AddMultiplier(corner, "Label_Combo");
        comboBar = objComboAdd.Bar(BarKind.Progress, 1).Size(182, 10);
        objMultiplierEvent = AddMultiplier(corner, "Label_EventBonus");
        textScoreAdd = corner.Text("", Font.PanelTitle).Named("Points");
        textScoreAdd.IsOutlined = true;
    }

    static SceneObject AddMultiplier(SceneObject corner, string name)
    {
        // The name serves twice, as the object's name and as the text beside the number, which
        // stays empty here.
        var label = corner.Column(4, Align.End).Named(name).Hidden();
        var words = label.Row(8);
        words.Text(name, Font.Emphasis).IsOutlined = true;
        words.Text("", new(54, Weight.Bold), Look.Amber).Named("Times").IsOutlined = true;
        return label;
    }
}
