namespace Kestrova;

/// <summary>Briefs the player before a mission. The back key doesn't skip it.</summary>
public sealed partial class D_Panel_IngameMissionBrefing : PopUpBase
{
    sealed record Inputs(string BriefingTextKey, Action Answer);

    Action answer = null!;

    /// <summary>Sets what the next popup shows. The text is a key.</summary>
    public static void SetPopUpInformation(string str, Action yesResponse) => popup.Next = new(str, yesResponse);

    protected override void OnStarted()
    {
        base.OnStarted();
        IsBackPerform = false;
    }

    public override void OnExit(params string[] parameters)
    {
        base.OnExit(parameters);
        answer();
    }
}
