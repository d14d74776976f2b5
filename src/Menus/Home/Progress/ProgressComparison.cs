namespace Kestrova;

/// <summary>Asks which progress to keep, when it was made here and elsewhere. Nothing is chosen at first: a hasty Enter must not replace a save.</summary>
public sealed partial class ProgressComparison : PopUpBase
{
    // The sides, in the order of a ProgressLine's values.
    const int Local = 0;
    const int Remote = 1;

    ProgressDifference difference = null!;
    ProgressLine[] lines = [];
    Button[] sides = [];
    Button keepButton = null!;
    Text explanationText = null!;
    int chosenSide = -1;

    public static void Open(ProgressDifference difference)
    {
        difference.WasShown = true;
        popup.Open(difference);
        Rudid4HVA.FTUEHVAWithOut("Select_Progression");   // reports the step without the player's progress
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        ChooseWith(Key.Left, LeftSide);
        ChooseWith(Key.Right, 1 - LeftSide);
    }

    /// <summary>The side that stands on the left.</summary>
    static int LeftSide => Game.Current.Canvases.IsMirrored ? Remote : Local;

    /// <summary>
    /// An arrow key chooses a side and puts the focus on the button that keeps it. A click or Enter on a side leaves the focus there, so that
    /// a second Enter can't replace a save.
    /// </summary>
    void ChooseWith(Key key, int side)
    {
        if (!sides[side].Usable || (!Keys.IsHeld(key) && !Keys.WasJustReleased(key)))
            return;

        Choose(side);
        Game.Current.Canvases.Focus(keepButton);
    }

    void Choose(int side)
    {
        if (side == chosenSide)
            return;

        chosenSide = side;
        for (var i = 0; i < sides.Length; i++)
            sides[i].IsChosen = i == side;

        keepButton.Usable = true;
        keepButton.Label = side == Local ? "Label_Progression_KeepHere" : "Label_Progression_KeepThere";
        var losses = lines.Where(line => line.IsAhead(1 - side)).Select(line => line.FormatLoss(side)).ToArray();
        explanationText.Value = LocalizationPlatform.GetTranslatedText(side == Local ? "Label_Progression_LoseThere" : "Label_Progression_LoseHere")
            + (losses.Length == 0 ? "" : " " + LocalizationPlatform.FormatText("Label_Progression_GiveUp", string.Join(", ", losses)));
    }

    void KeepChosen()
    {
        OnExit();
        Rudid4HVA.LoadFTUEHVAData("Load_Progression", isFromServer: chosenSide == Remote);   // only reports the choice
        if (difference.Account != "")
            Rudid_Analytics_Adapter.TrackFacebookEvent(chosenSide == Local ? "FB_Continue" : "FB_Load");

        if (chosenSide == Local)
            ProgressChoice.KeepLocal(difference);
        else
            ProgressChoice.KeepRemote(difference);
    }

    void TryAgain()
    {
        OnExit();
        CloudSave.Instance?.RestartSync();
    }
}
